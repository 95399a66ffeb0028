using Brelvo.Game.Items;
using Brelvo.Game.Items.Models;

namespace Brelvo.Game.Player.FirstPerson;

/// <summary>Stands for one hands item that the rig can show.</summary>
public sealed class Hands
{
    public required SkinInfo SkinInfo { get; init; }
    public WornMaterials Materials => field ??= new(SkinInfo);
}

/// <summary>Dresses the first-person hands: one item for the bare hands, one for the gloves.</summary>
public sealed class HandsEquipment : Component
{
    /// <summary>Which of the two takes a material.</summary>
    const int Both = 0, HandsOnly = 1, GlovesOnly = 2;

    /// <summary>An item that he wears in one place only is shown there; any other one in both.</summary>
    public static int PlaceOf(int id) => (id == SaveManager.EQUIPED_HANDS_SKIN_ID, id == SaveManager.EQUIPED_GLOVES_SKIN_ID) switch
    {
        (true, false) => HandsOnly,
        (false, true) => GlovesOnly,
        _ => Both,
    };

    public required HandRig _hand { get; init; }
    /// <summary>Every hands item there is.</summary>
    public Hands[] _allEquipment { get; init; } = [];

    public SkinnedRenderer _handsRenderer => _hand.Hands;
    public SkinnedRenderer _glovesRenderer => _hand.Gloves;

    int _currentSkinId;
    Hands? _hands, _customHands;
    bool isInitialized;

    /// <summary>The equipped hands, or the plain ones when the save knows none.</summary>
    public SkinInfo GetSkinInfo() => (_hands ?? _allEquipment[0]).SkinInfo;

    protected override void OnEnable()
    {
        Listen(InventoryHands.OnEquipChanged, SetDefaultItem);
        Listen(MenuEventsManager.OnChangedHandsMaterialShaderSettings, UpdateMaterial);
        if (isInitialized) SetDefaultItem();
    }

    /// <summary>Shows the equipped pair of the save. Which items these are is known at once; their materials follow.</summary>
    public void SetDefaultItem()
    {
        isInitialized = true;
        int hands = _currentSkinId = SaveManager.EQUIPED_HANDS_SKIN_ID, gloves = SaveManager.EQUIPED_GLOVES_SKIN_ID;
        if (hands < 0) Log.Error("knifeType is incorrect!");
        _hands = Find(hands);
        Wear(Find(gloves)?.SkinInfo);
        Run(_ => Dressed = DressBoth());

        async Task DressBoth()
        {
            await Dress(_handsRenderer, hands);
            await Dress(_glovesRenderer, gloves);
        }
    }

    /// <summary>Done when the equipped pair has its materials.</summary>
    public Task Dressed { get; private set; } = Task.CompletedTask;

    public WornMaterials MaterialsOf(SkinInfo item) => Find(item.ID)!.Materials;

    async Task Dress(SkinnedRenderer renderer, int id)
    {
        if (Find(id) is not { } item) { Log.Error($"Equip id: {id} skin info is MISSING! "); return; }
        renderer.Material = await item.Materials.LoadShaderSavedValue() ?? await item.Materials.LoadMaterial(true) ?? renderer.Material;
    }

    public void SetCustomItem(int id) => SetCustomItem(id, default);

    /// <summary>Another player's hands, as he tuned them.</summary>
    public void SetCustomItem(int id, ShaderSettingsSendValues values) => Run(async _ =>
    {
        _currentSkinId = id;
        var hands = _customHands = Find(id) ?? throw new InvalidOperationException($"There are no hands {id}.");
        var tuned = values.IsInitialized ? await hands.Materials.LoadShaderSavedValue(values) : null;
        SetCustomItem(hands.SkinInfo, tuned ?? await hands.Materials.LoadMaterial(true), Both);
    });

    public void SetCustomItem(SkinInfo skinInfo, Material? material, int flagEquip)
    {
        _currentSkinId = skinInfo.ID;
        UpdateMaterial(skinInfo.ID, material, flagEquip);
    }

    public void UpdateMaterial(int itemID, Material? material, int flagEquip)
    {
        if (itemID != _currentSkinId || material == null) return;
        if (flagEquip is Both or HandsOnly) _handsRenderer.Material = material;
        if (flagEquip is not (Both or GlovesOnly)) return;
        _glovesRenderer.Material = material;
        Wear(Find(itemID)?.SkinInfo);
    }

    /// <summary>The observed player tunes his hands.</summary>
    public void ObservePlayerUpdateMaterial(ShaderSettingsSendValues values)
    {
        if (values.ItemType != SkinItemType.Hands || _customHands is not { } hands) return;
        Run(async _ => { if (await hands.Materials.LoadShaderSavedValue(values) is { } material) SetCustomItem(hands.SkinInfo, material, Both); });
    }

    void Wear(SkinInfo? item) { if (item != null) _hand.Wear(Enum.Parse<Glove>(item.Model, true)); }

    Hands? Find(int id) => Array.Find(_allEquipment, h => h.SkinInfo.ID == id);
}
