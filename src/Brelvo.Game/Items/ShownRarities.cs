using static Brelvo.Game.Core.Saves.SaveSettingsValues;

namespace Brelvo.Game.Items;

/// <summary>Which rarities a list shows. The player may have his choice kept for the next time.</summary>
/// <param name="saveId">The list's name in the save.</param>
public sealed class ShownRarities(string saveId)
{
    static readonly SkinItemRarity[] All = Enum.GetValues<SkinItemRarity>();

    readonly HashSet<SkinItemRarity> _hidden = [];

    public bool IsRemembered => SETTINGS_DICTIONARY_SAVES.GetValueOrDefault(saveId);

    public bool Shows(SkinItemRarity rarity) => !_hidden.Contains(rarity);
    public void Turn(SkinItemRarity rarity) { if (!_hidden.Remove(rarity)) _hidden.Add(rarity); }

    /// <summary>As the player had it kept, or all.</summary>
    public void Load()
    {
        _hidden.Clear();
        if (IsRemembered) _hidden.UnionWith(All.Where(r => !SETTINGS_DICTIONARY_SAVES.GetValueOrDefault(saveId + r, true)));
    }

    /// <summary>Keeps what is shown now, or begins with all the next time.</summary>
    public void Remember(bool save)
    {
        SETTINGS_DICTIONARY_SAVES[saveId] = save;
        if (save) foreach (var rarity in All) SETTINGS_DICTIONARY_SAVES[saveId + rarity] = Shows(rarity);
        if (save) SoundPlayer.InstanceOrNone?.PlayCheckBoxOn(); else SoundPlayer.InstanceOrNone?.PlayCheckBoxOff();
    }
}
