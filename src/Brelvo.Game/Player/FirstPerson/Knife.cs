using System.Collections;
using Brelvo.Game.Items;
using Brelvo.Game.Level;

namespace Brelvo.Game.Player.FirstPerson;

/// <summary>
/// One knife of the first-person rig. Its parts are built when it is first shown, then dressed in the item's material;
/// afterwards they are only switched on and off.
/// </summary>
public sealed class Knife : Component
{
    /// <summary>One part of the model, and where it sits.</summary>
    public sealed class KnifeElement
    {
        public required string elementAsset { get; init; }
        public required SceneObject parent { get; init; }
        public SceneObject? element { get; internal set; }
        /// <summary>Keeps the material that it comes with.</summary>
        public bool defaultMaterial { get; init; }
        /// <summary>The part's key in the item's material links.</summary>
        public string meshID { get; init; } = "";
        public Vector3 localPosition { get; init; }
        public Vector3 localScale { get; init; } = Vector3.One;
        public Quaternion localRotation { get; init; } = Quaternion.Identity;

        internal MeshRenderer? Renderer => element?.Get<MeshRenderer>();
    }

    public required KnifeElement[] _knifeElements { get; init; }
    public required SkinInfo SkinInfo { get; init; }
    public WornMaterials Materials => field ??= new(SkinInfo);
    /// <summary>Movements to choose from.</summary>
    public string[] HitAnimationNames { get; init; } = [];
    public string[] ShowAnimationNames { get; init; } = [];
    public ItemEffect[] _itemEffects { get; init; } = [];

    readonly LocalAssetLoader _localAssetLoader = new();
    Material? _knifeMaterial;
    bool _isLoading;

    public SceneObject? KnifeTransform => _knifeElements.Length == 1 ? _knifeElements[0].element : _knifeElements.FirstOrDefault()?.parent;

    public async Task LoadKnife(Material? material)
    {
        _knifeMaterial = material;
        if (_isLoading) return;
        _isLoading = true;
        try
        {
            foreach (var part in _knifeElements)
            {
                if (part.element.OrNone() is { } there) { there.SetActive(true); continue; }
                MakeReachable(part.parent);
                part.element = await _localAssetLoader.LoadAssetAndInstantiate<SceneObject>(part.elementAsset, part.parent, false).WaitAsync(Life.Token);
                (part.element.LocalPosition, part.element.LocalScale, part.element.LocalRotation) = (part.localPosition, part.localScale, part.localRotation);
                part.element.SetLayer(Object.Layer);
            }
        }
        finally { _isLoading = false; }
    }

    // Above the bones everything belongs to whoever switches the hands on and off.
    static void MakeReachable(SceneObject parent)
    {
        for (var above = parent; above != null && !parent.IsActive && above.Name != FirstPersonRig.Armature; above = above.Parent) above.SetActive(true);
    }

    public void ActivateKnife()
    {
        foreach (var part in _knifeElements) part.element.OrNone()?.SetActive(true);
        Run(_ => InitializeKnife(SkinInfo.ID, _knifeMaterial));
    }

    /// <summary>Dresses every part that does not keep its own material.</summary>
    public async Task InitializeKnife(int itemID, Material? material)
    {
        if (itemID != SkinInfo.ID) return;
        for (int i = 0; i < _knifeElements.Length; i++)
            if (_knifeElements[i] is { element: not null, defaultMaterial: false }) await InitializeElementMaterial(material, i);
    }

    public async Task InitializeElementMaterial(Material? material, int index)
    {
        var part = _knifeElements[index];
        if (part.Renderer is not { } renderer) return;
        var link = SkinInfo.HasMaterialLink(part.meshID) ? SkinInfo.ItemMaterialLinks.First(l => l.MeshRendererID == part.meshID) : null;
        if (material != null && link is { ChangeMaterialsByIndex: true })
            renderer.Materials =
                [.. link.ChangeMaterialByIndexValues.Select((changes, slot) => changes ? material : renderer.Materials.ElementAtOrDefault(slot))];
        else if (link != null) renderer.Material = await Materials.LoadMaterial(part.meshID, true).WaitAsync(Life.Token);
        else renderer.Material = material ?? await Materials.LoadMaterial(true).WaitAsync(Life.Token);
    }

    public void UpdateMaterial(Material? material)
    {
        if (material == null) return;
        foreach (var part in _knifeElements) if (part.Renderer is { } renderer) renderer.Material = material;
    }

    public void DeactivateElements()
    {
        foreach (var part in _knifeElements) part.element.OrNone()?.SetActive(false);
    }

    /// <param name="customSpawnPoint">Where they play; zero for each effect's own place.</param>
    public void PlayEffectsByType(ItemEffect.ItemEffectType type, Vector3 customSpawnPoint) => Run(async life =>
    {
        foreach (var effect in _itemEffects)
        {
            if (effect._effectType != type) continue;
            // The run itself waits, so that an effect comes even when the knife is put away meanwhile.
            if (effect._delay > 0) DelayHost.Run(PlayLater(effect, customSpawnPoint));
            else await effect.Play(_localAssetLoader, life, customSpawnPoint);
        }
    });

    Component DelayHost => LevelController.HasInstance ? LevelController.Instance!.GetGameData() : this;

    IEnumerator PlayLater(ItemEffect effect, Vector3 customSpawnPoint)
    {
        yield return Wait.Seconds(effect._delay);
        if (!IsDestroyed) Run(life => effect.Play(_localAssetLoader, life, customSpawnPoint));
    }
}
