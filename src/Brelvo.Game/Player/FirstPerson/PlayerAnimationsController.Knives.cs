using Brelvo.Game.Items;

namespace Brelvo.Game.Player.FirstPerson;

/// <summary>Which knife is in the hand. It is chosen at once; its model follows when it is built.</summary>
public sealed partial class PlayerAnimationsController
{
    /// <summary>One for every knife item that can be shown.</summary>
    public Knife[] _knives { get; init; } = [];

    readonly List<Knife> _cachedKnives = [];
    Knife? _currentKnife;
    int _currentKnifeId;

    public Knife GetCurrentKnife() => _currentKnife!;
    public SkinInfo GetCurrentSkinInfo() => _currentKnife!.SkinInfo;

    /// <summary>The equipped knife of the save.</summary>
    public void SetDefaultWeapon()
    {
        if (_currentKnife?.SkinInfo.ID == SaveManager.EQUIPED_SKIN_ID) return;
        SetCurrentKnifeFromSave();
        InitializeKnife();
        GameEventsManager.ChangeEquipWeapon(GetCurrentSkinInfo());
    }

    public void SetCurrentKnifeFromSave() => Choose(SaveManager.EQUIPED_SKIN_ID);

    public void SetCustomWeapon(int id)
    {
        Choose(id);
        InitializeKnife();
        GameEventsManager.ChangeEquipWeapon(GetCurrentSkinInfo());
    }

    public void SetCustomWeapon(SkinInfo skinInfo) { if (_currentKnife?.SkinInfo.ID != skinInfo.ID) SetCustomWeapon(skinInfo.ID); }

    /// <summary>Another player's knife, as he tuned it.</summary>
    public void SetCustomWeapon(int id, ShaderSettingsSendValues values)
    {
        Choose(id);
        RebindAnimator();
        DeactivateAllKnives();
        Run(async _ =>
        {
            await ActivateEquipedKnife();
            if (values.IsInitialized) _currentKnife!.UpdateMaterial(await _currentKnife.Materials.LoadShaderSavedValue(values));
            GameEventsManager.ChangeEquipWeapon(GetCurrentSkinInfo());
        });
    }

    // An item without a model is a fault in the data: it is told, and the hand keeps what it holds.
    void Choose(int id)
    {
        if (id == 0) id = _knives[0].SkinInfo.ID; // nothing was ever equipped
        _currentKnifeId = id;
        if (Find(id) is { } knife) _currentKnife = knife;
        else
        {
            ExceptionKnifeIdIsMissing();
            _currentKnife ??= _knives[0];
        }
    }

    Knife? Find(int id) => Array.Find(_knives, k => k.SkinInfo.ID == id);

    public void InitializeKnife()
    {
        RebindAnimator();
        DeactivateAllKnives();
        Run(async _ =>
        {
            await ActivateEquipedKnife();
            if (_currentKnifeId < 0) ExceptionKnifeTypeIsIncorrect();
        });
    }

    public async Task ActivateEquipedKnife()
    {
        var knife = _currentKnife!;
        await knife.LoadKnife(await knife.Materials.LoadShaderSavedValue());
        DeactivateAllKnives();
        _currentKnife!.ActivateKnife(); // it may have changed meanwhile
    }

    /// <summary>Builds a knife ahead of its use.</summary>
    public void AddCachedKnife(SkinInfo info, bool deactivate)
    {
        if (_cachedKnives.Exists(k => k.SkinInfo.ID == info.ID) || Find(info.ID) is not { } knife) return;
        _cachedKnives.Add(knife);
        Run(async _ =>
        {
            await knife.LoadKnife(await knife.Materials.LoadShaderSavedValue());
            if (deactivate) knife.DeactivateElements();
        });
    }

    /// <summary>All but the current one.</summary>
    public void DeactivateAllKnives()
    {
        foreach (var knife in _knives) if (knife != _currentKnife) knife.DeactivateElements();
    }

    public void ExceptionKnifeTypeIsIncorrect() => Log.Error("knifeType is incorrect!");
    public void ExceptionKnifeIdIsMissing() => Log.Error($"Knife id: {_currentKnifeId} skin info is MISSING! ");
}
