using Brelvo.Game.World;

namespace Brelvo.Game.Cases;

/// <summary>All patterns for platforms, and the two that the player's platforms wear.</summary>
public static class PlatformPatterns
{
    /// <summary>The player has put another pattern on.</summary>
    public static readonly GameEvent OnEquipItem = new();
    public static readonly GameEvent OnUpdateColor = new();

    static List<PlatformSkinInformation>? _all;

    public static PlatformSkinInformation EquipedSurfPlatformPattern => Worn(PlatformType.Surf)!;
    public static PlatformSkinInformation EquipedBhopPlatformPattern => Worn(PlatformType.Bhop)!;

    /// <summary>The colour in which the menu shows what is worn.</summary>
    public static LevelColors EquippedLevelColor { get; private set; } = LevelColors.Violet;

    public static List<PlatformSkinInformation> GetAllInfos() => _all ??= [.. PlatformPattern.All.Select(p => new PlatformSkinInformation(p))];
    public static PlatformSkinInformation? GetInfoByID(int id) => GetAllInfos().Find(p => p.ID == id);
    public static bool IsExistsID(int id) => GetInfoByID(id) != null;

    /// <summary>What the player wears on this kind of platform; the first of its kind until he chooses.</summary>
    public static PlatformSkinInformation? Worn(PlatformType type)
    {
        if (type == PlatformType.None) return null;
        int id = type == PlatformType.Surf ? SaveManager.EQUIPED_SURF_PLATFORMS_PATTERN : SaveManager.EQUIPED_BHOP_PLATFORMS_PATTERN;
        return GetInfoByID(id) is { } chosen && chosen.PlatformType == type ? chosen : GetAllInfos().Find(p => p.PlatformType == type);
    }

    /// <summary>Stages that are built from now on wear it.</summary>
    public static void Equip(PlatformSkinInformation pattern)
    {
        if (pattern.PlatformType == PlatformType.Surf) SaveManager.EQUIPED_SURF_PLATFORMS_PATTERN = pattern.ID;
        else SaveManager.EQUIPED_BHOP_PLATFORMS_PATTERN = pattern.ID;
        OnEquipItem.Raise();
    }

    public static void UpdateColor(LevelColors color)
    {
        EquippedLevelColor = color;
        OnUpdateColor.Raise();
    }

    /// <summary>Whoever owns none gets the first ones; a developer gets all.</summary>
    public static void Initialize()
    {
        _all = null; // a run dims the materials, and another save has other lights
        var owned = SaveManager.SAVED_PLATFORM_PATTERNS;
        owned.RemoveAll(id => !IsExistsID(id)); // of other days
        if (owned.Count == 0) owned.AddRange(CasesData.Start.Patterns);
        if (DebugParameters.GetItemsHaveGetItemButton()) owned.AddRange(GetAllInfos().Select(p => p.ID).Except(owned).ToList());
    }
}
