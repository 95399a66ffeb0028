using System.Text.Json.Serialization;
using Brelvo.Game.Gameplay.Weapons;
using Brelvo.Game.World;

namespace Brelvo.Game.Hub;

/// <summary>What the player must have reached before he can buy an upgrade.</summary>
public enum ConditionsToOpen
{
    None,
    [JsonStringEnumMemberName("levels")] LevelsComplete,
    [JsonStringEnumMemberName("achievements")] AchievementsCompleted,
    [JsonStringEnumMemberName("secrets")] SecretsFound,
    [JsonStringEnumMemberName("superSecrets")] SuperSecretsFound,
    [JsonStringEnumMemberName("diamond")] SpeedrunDiamondTrophies,
    [JsonStringEnumMemberName("gold")] SpeedrunGoldTrophies,
    Vip,
}

/// <summary>Something that can be bought in the harbour, as it stands in data/hub/upgrades.jsonc.</summary>
public sealed record UpgradeInfo
{
    static UpgradeInfo[]? _all;

    public static IReadOnlyList<UpgradeInfo> All => _all ??= DataFile.Read<UpgradeInfo[]>("hub/upgrades.jsonc");
    public static UpgradeInfo Of(string id) => All.FirstOrDefault(u => u.Id == id) ?? throw new InvalidDataException($"hub/upgrades.jsonc has no \"{id}\".");

    /// <summary>Players read it, and the hidden sequence counts on it.</summary>
    public int Number { get; init; }
    public string Id { get; init; } = "";
    public bool Opened { get; init; }
    public Dictionary<ConditionsToOpen, int> Needs { get; init; } = [];
    public HubPrice Costs { get; init; } = new();

    /// <summary>What it opens, and the words that only one kind of it has.</summary>
    public string Is { get; init; } = "";
    public string Pays { get; init; } = "";
    public LevelColors Colour { get; init; }
    public string Sky { get; init; } = "";
    public string Shows { get; init; } = "";
    public string Track { get; init; } = "";
    public string Course { get; init; } = "";
    public WeaponBonusType Weapon { get; init; }

    public bool IsOrnament => Is == "ornament";
    public ConditionsToOpen ConditionToOpen => Needs.Keys.FirstOrDefault();
    public int ConditionsCountValue => Needs.Values.FirstOrDefault();

    /// <summary>The island on which it stands.</summary>
    public string Place => LocalizationManager.GetLocalization($"hub.island.{HubPlan.Stage.IslandOf(Id).Name}");
    public string Name => LocalizationManager.GetLocalization($"hub.{Id}");
    /// <summary>What one gets, in plain words.</summary>
    public string Does => string.Format(LocalizationManager.GetLocalization(Shows + Pays == "" ? $"hub.does.{Is}" : $"hub.does.{Is}.{Shows}{Pays}"), Yield);
    int Yield =>
        HubZones.All.Farms.TryGetValue(Id, out var farm) ? farm.Full
            : HubZones.All.Generators.TryGetValue(Id, out var generator) ? generator.Seconds / 3600
            : 0;
    /// <summary>What only amuses.</summary>
    public string Text => LocalizationManager.GetLocalization($"hub.{Id}.text");
}
