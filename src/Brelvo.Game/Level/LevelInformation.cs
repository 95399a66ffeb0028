using Brelvo.Game.Level.Goals;
using Brelvo.Game.World;

namespace Brelvo.Game.Level;

/// <summary>How hard a level is.</summary>
public enum LevelType { Tutorial, Easy, Intermediate, Difficult }

/// <summary>How a level stands in the level selection.</summary>
public enum LevelState { Completed, NotCompleted, Blocked }

/// <summary>A level's entry in the catalogue. Designers write it, the game only reads it.</summary>
public partial class LevelInformation
{
    /// <summary>The kind of movement.</summary>
    public enum LevelBaseType { Surf, Bhop, Challenge }
    public enum LevelGameplay { Legacy, Roguelite, Challenge }
    /// <summary>What ends a stage: its gate, or the last of its enemies.</summary>
    public enum PassWay { Teleport, KillEnemies }

    readonly float _bestDeveloperTimeResult;

    /// <summary>Keys of the level's name and of the text that introduces it.</summary>
    public string TextNameTranslated { get; init; } = "";
    public string TextIntroTutorial { get; init; } = "";
    public string TranslatedName => LocalizationManager.GetLocalization(TextNameTranslated);
    public string IntroTutorial => LocalizationManager.Exists(TextIntroTutorial) ? LocalizationManager.GetLocalization(TextIntroTutorial) : "";

    /// <summary>The name of the level that is the hub.</summary>
    public const string Hub = "Polygon";
    /// <summary>Walked and never won; no list of levels offers it.</summary>
    public bool IsHub => LevelName == Hub;

    /// <summary>Unique over all modes. Results are saved under it.</summary>
    public string LevelName { get; init; } = "";
    /// <summary>Unique within its mode. Completion and best times are saved under it; a negative number counts as completed.</summary>
    public int LevelNumber { get; init; }
    public LevelMode Mode { get; init; }
    public LevelType Difficulty { get; init; } = LevelType.Easy;
    public LevelBaseType LevelBase { get; init; }
    public LevelGameplay Gameplay { get; init; }
    /// <summary>Challenges are counted apart, whatever their mode.</summary>
    public static LevelGameplay GameplayOf(LevelBaseType? moves) => moves == LevelBaseType.Challenge ? LevelGameplay.Challenge : LevelGameplay.Legacy;
    public PassWay LevelPassWay { get; init; }

    /// <summary>The level to complete before this one opens, and the one that winning leads to.</summary>
    public LevelInformation? NeedPassLevelToOpenThis { get; internal set; }
    public LevelInformation? NextLevelInformation { get; internal set; }

    public MenuLevelRewardInformation? MenuLevelReward { get; init; }
    /// <summary>So many of its rewards are earned and not taken yet.</summary>
    public int ReadyRewards => MenuLevelReward?.Rewards.Count(r => r.CanRewardCompleted(this) && !r.IsRewardCompleted()) ?? 0;
    public MenuLevelRewardInformation? MultiplayerReward { get; init; }
    public bool MultiplayerEnabled { get; init; }
    /// <summary>Seconds that a race on this level lasts.</summary>
    public float SessionDurationInSeconds { get; set; } = 420;

    /// <summary>The addresses of the stages, in the order of play.</summary>
    public IReadOnlyList<string> StageReferences { get; init; } = [];
    public IReadOnlyList<LevelColors> StageColors { get; init; } = [];
    public string? LevelMusicPlaylist { get; init; }
    /// <summary>The address of a sky that stands in all stages of the level instead of theirs.</summary>
    public string? CustomSkyboxMaterialReference { get; init; }
    /// <summary>Names a redesign of the level, after which old best times no longer count; 0 for none.</summary>
    public int UpdateLevelId { get; init; }

    public bool HasDeveloperResult => _bestDeveloperTimeResult >= 1;
    /// <summary>Seconds of the designers' best run; out of reach while there is none.</summary>
    public float BestDeveloperTimeResult { get => HasDeveloperResult ? _bestDeveloperTimeResult : 99999; init => _bestDeveloperTimeResult = value; }
}
