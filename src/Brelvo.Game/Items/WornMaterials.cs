namespace Brelvo.Game.Items;

/// <summary>What an item is made of, for one who wears it. It is his own: how he tunes it shows on nobody else.</summary>
public sealed class WornMaterials(SkinInfo item)
{
    readonly Dictionary<string, Material> _byMesh = [];
    Material? _material;

    public async Task<Material?> LoadMaterial(bool loadShaderValues)
    {
        if (_material != null) return _material;
        if (item.MaterialTypeAssetReference == "") { Log.Error("Material Icon Reference is NULL! " + item.ItemName); return null; }
        _material = await Load(item.MaterialTypeAssetReference);
        if (loadShaderValues) await LoadShaderSavedValue();
        return _material;
    }

    /// <summary>For a mesh of the model that has a material of its own.</summary>
    public async Task<Material?> LoadMaterial(string meshID, bool loadShaderValues)
    {
        if (_byMesh.TryGetValue(meshID, out var material)) return material;
        string address = item.ItemMaterialLinks.First(l => l.MeshRendererID == meshID).MaterialTypeAssetReference;
        if (address == "") { Log.Error("Material Reference is NULL! " + item.ItemName); return null; }
        _byMesh[meshID] = material = await Load(address);
        if (loadShaderValues) await LoadShaderSavedValue();
        return material;
    }

    /// <summary>The material as the player tuned it; nothing for an item that can't be tuned, as all of them still are.</summary>
    public Task<Material?> LoadShaderSavedValue() => Task.FromResult<Material?>(null);
    /// <summary>The same as another player tuned it.</summary>
    public Task<Material?> LoadShaderSavedValue(ShaderSettingsSendValues values) => Task.FromResult<Material?>(null);

    static async Task<Material> Load(string address) => (await SharedAssets.Load<Material>(address)).Copy();
}
