namespace Brelvo.Game.Items;

/// <summary>What an item is made of, for one who wears it. It is his own: how he tunes it shows on nobody else.</summary>
public sealed class WornMaterials(SkinInfo item)
{
    readonly Dictionary<string, Material> _byMesh = [];
    Material? _material;

    /// <summary>What he may tune of it, once the material is there; nothing for an item without such a light.</summary>
    public TunedLight? Light { get; private set; }

    public async Task<Material?> LoadMaterial(bool loadShaderValues)
    {
        if (_material != null) return _material;
        if (item.MaterialTypeAssetReference == "") { Log.Error("Material Icon Reference is NULL! " + item.ItemName); return null; }
        var material = await Load(item.MaterialTypeAssetReference);
        if (_material != null) return _material; // another call was faster
        _material = material;
        if (item.IsAnimatedShader) Light = new(item.ShaderSettings, item.ID, material);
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

    /// <summary>The material as the player tuned it; nothing for an item that can't be tuned.</summary>
    public Task<Material?> LoadShaderSavedValue() => Tuned(light => light.ApplySaved());
    /// <summary>The same as another player tuned it.</summary>
    public Task<Material?> LoadShaderSavedValue(ShaderSettingsSendValues values) => Tuned(light => light.Apply(values));

    async Task<Material?> Tuned(Action<TunedLight> tune)
    {
        if (!item.IsAnimatedShader || await LoadMaterial(false) == null) return null;
        tune(Light!);
        return _material;
    }

    static async Task<Material> Load(string address) => (await SharedAssets.Load<Material>(address)).Copy();
}
