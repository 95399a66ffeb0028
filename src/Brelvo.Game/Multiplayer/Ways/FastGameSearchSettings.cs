using Brelvo.Game.Level;
using Brelvo.Network;

namespace Brelvo.Game.Multiplayer.Ways;

/// <summary>On which levels the player likes to race when he joins others. Until he has said it, the search begins with what is next on his way.</summary>
public sealed class FastGameSearchSettings : MenuWindow
{
    const string Base = "base", Difficulty = "dif", Mode = "hard";
    const int Any = -1;

    // The first option is any, the others stand in the order of their values.
    readonly Selector _gameMode = new("races.any", "selection.surf", "selection.bhop", "selection.challenge");
    readonly Selector _difficulty = new("races.any", "selection.difficulty.Tutorial", "selection.difficulty.Easy", "selection.difficulty.Intermediate", "selection.difficulty.Difficult");
    readonly Selector _hardMode = new("races.any", "races.normal", "races.hard");
    readonly Switch _ifNotFound = new() { IsOn = RemoteConfigController.FastGameAutoSettings is 0 or 1 };

    public FastGameSearchSettings() : base("races.wishes")
    {
        Extent = Theme.Size.WindowMedium;
        var first = new OptionRow("races.kind", _gameMode);
        Content.Add(new Column { Children = { first, new OptionRow("races.difficulty", _difficulty), new OptionRow("races.mode", _hardMode), new OptionRow("races.else_any", _ifNotFound) } });
        Footer.Add([new Button("races.as_preset") { OnClick = SetDefault }, new Spacer(), new Button("races.save") { Kind = ButtonKind.Primary, OnClick = SaveSettings }]);
        FirstFocus = first;
    }

    static Dictionary<string, int> Saved => SaveMultiplayerValues.SELECTED_FAST_GAME_SEARCH_SETTINGS;

    public override void Activate()
    {
        Initialize();
        base.Activate();
    }

    /// <summary>What is asked for, one after the other.</summary>
    internal IReadOnlyList<Dictionary<string, SessionValue>> Wishes()
    {
        Initialize();
        var wish = WaitingRoom.Public();
        foreach (var (name, choice) in new[] { (MultiplayerProperties.LevelBaseName, _gameMode), (MultiplayerProperties.DifficultyName, _difficulty), (MultiplayerProperties.LevelModeName, _hardMode) })
            if (choice.Index > 0) wish[name] = choice.Index - 1;
        return _ifNotFound.IsOn && wish.Count > WaitingRoom.Public().Count ? [wish, WaitingRoom.Public()] : [wish];
    }

    void Initialize()
    {
        var next = Saved.Count == 0 && RemoteConfigController.FastGameAutoSettings is 0 or 2 ? GetNextNotCompletedLevel() : null;
        Show(_gameMode, Base, (int?)next?.LevelBase, 3);
        Show(_difficulty, Difficulty, (int?)next?.Difficulty, 4);
        Show(_hardMode, Mode, (int?)next?.Mode, 2);

        static void Show(Selector choice, string key, int? preset, int count)
        {
            int value = Saved.GetValueOrDefault(key, preset ?? Any);
            choice.Index = value < count ? Math.Max(value, Any) + 1 : 0;
        }
    }

    void SaveSettings()
    {
        (Saved[Base], Saved[Difficulty], Saved[Mode]) = (_gameMode.Index - 1, _difficulty.Index - 1, _hardMode.Index - 1);
        SaveManager.SaveAllDatas();
        Disable();
    }

    void SetDefault()
    {
        Saved.Clear();
        SaveManager.SaveAllDatas();
        Initialize();
    }

    /// <summary>The easiest level that is open and not completed, else one whose rewards aren't all taken; normal levels before hard ones.</summary>
    internal static LevelInformation? GetNextNotCompletedLevel()
    {
        foreach (Func<LevelInformation, bool> isLeft in (Func<LevelInformation, bool>[])[IsNext, HasRewards])
            foreach (var mode in (LevelMode[])[LevelMode.Simple, LevelMode.Hard])
                if (LevelsOf(mode).Where(isLeft).MinBy(level => level.Difficulty) is { } next) return next;
        return null;

        static bool IsNext(LevelInformation level) => level.NeedPassLevelToOpenThis is { } first && LevelsHandler.IsCompletedLevel(first) && !LevelsHandler.IsCompletedLevel(level);
        static bool HasRewards(LevelInformation level) => LevelsHandler.IsCompletedLevel(level) && level.MenuLevelReward?.IsAllSimpleRewardsCompleted() == false;
        static IEnumerable<LevelInformation> LevelsOf(LevelMode mode) =>
        [
            .. LevelsHandler.Instance!.GetLevelInformations(LevelInformation.LevelGameplay.Legacy, LevelInformation.LevelBaseType.Surf, mode),
            .. LevelsHandler.Instance!.GetLevelInformations(LevelInformation.LevelGameplay.Challenge, LevelInformation.LevelBaseType.Challenge, mode),
            .. LevelsHandler.Instance!.GetLevelInformations(LevelInformation.LevelGameplay.Legacy, LevelInformation.LevelBaseType.Bhop, mode),
        ];
    }
}
