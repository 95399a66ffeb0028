/*
 * Lets the player choose kind, difficulty and mode of the levels he wants to race on, and turns
 * the choice into search filters. Initialize fills the controls from the saved values, or from a
 * preset where none are saved; both Activate and Wishes call it first, so the search works from
 * what was saved, not from what was merely clicked. SaveSettings and SetDefault are the two ways
 * in which the saved values change here.
 */
using Brelvo.Game.Level;
using Brelvo.Network;

namespace Brelvo.Game.Multiplayer.Ways;

/// <summary>On which levels the player likes to race when he joins others. Until he has said it, the search begins with what is next on his way.</summary>
public sealed class FastGameSearchSettings : MenuWindow
{
    const string Base = "base", Difficulty = "dif", Mode = "hard", Else = "else";
    /// <summary>
    /// Saved for the first option. An option's value is its index less one, so index 0 is saved as
    /// -1 and index 2 as 1.
    /// </summary>
    const int Any = -1;
    const float OptionWidth = 452;

    // The first option is any, the others stand in the order of their values.
    readonly Segments _gameMode = new("races.any", "selection.surf", "selection.bhop", "selection.challenge");
    readonly Segments _difficulty = new(["races.any", .. Enum.GetNames<LevelType>().Select(name => $"selection.difficulty.{name}")]);
    readonly Segments _hardMode = new("races.any", "races.normal", "races.hard");
    readonly Switch _ifNotFound = new();
    readonly Label _fitting = new() { IsNote = true, Margin = new(Theme.Space.X3, 0) };

    public FastGameSearchSettings() : base("races.wishes")
    {
        Extent = Theme.Size.WindowMedium;
        var first = Row("races.kind", _gameMode);
        Content.Add(
        [
            new Label("races.wishes_text") { Tone = Theme.Text.Secondary, Margin = new(Theme.Space.X3, 0) },
            new Column { Gap = Theme.Space.X1, Children = { first, Row("races.difficulty", _difficulty), Row("races.mode", _hardMode), _fitting } },
            new OptionRow("races.else_any", _ifNotFound),
        ]);
        Footer.Add(
        [
            new Button("races.as_preset") { OnClick = SetDefault }, new Spacer(),
            new Button("races.save") { Kind = ButtonKind.Primary, OnClick = SaveSettings },
        ]);
        FirstFocus = first;

        OptionRow Row(string name, Segments choice)
        {
            choice.OnChange = _ => CountFitting();
            return new(name, choice) { OptionWidth = OptionWidth };
        }
    }

    static Dictionary<string, int> Saved => SaveMultiplayerValues.SELECTED_FAST_GAME_SEARCH_SETTINGS;

    /// <summary>
    /// Choices that were left unsaved are replaced before the window shows.
    /// </summary>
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
        foreach (var (name, choice) in new[]
        {
            (MultiplayerProperties.LevelBaseName, _gameMode), (MultiplayerProperties.DifficultyName, _difficulty),
            (MultiplayerProperties.LevelModeName, _hardMode),
        })
            if (choice.Index > 0) wish[name] = choice.Index - 1;
        // The second, wider wish is added only if the first really asks for something; with any
        // everywhere both would be the same search.
        return _ifNotFound.IsOn && wish.Count > WaitingRoom.Public().Count ? [wish, WaitingRoom.Public()] : [wish];
    }

    void Initialize()
    {
        // Without saved values, 0 sets both the preset level and the switch below, 1 only the
        // switch, 2 only the level, and another number neither.
        var next = Saved.Count == 0 && RemoteConfigController.FastGameAutoSettings is 0 or 2 ? GetNextNotCompletedLevel() : null;
        Show(_gameMode, Base, (int?)next?.LevelBase, 3);
        Show(_difficulty, Difficulty, (int?)next?.Difficulty, 4);
        Show(_hardMode, Mode, (int?)next?.Mode, 2);
        _ifNotFound.IsOn = Saved.GetValueOrDefault(Else, RemoteConfigController.FastGameAutoSettings is 0 or 1 ? 1 : 0) != 0;
        CountFitting();

        static void Show(Segments choice, string key, int? preset, int count)
        {
            // A saved any is -1 and wins over the preset. With a count of 3, a value of 2 gives
            // index 3, while 3 or more, or anything below 0, gives index 0.
            int value = Saved.GetValueOrDefault(key, preset ?? Any);
            choice.Index = value < count ? Math.Max(value, Any) + 1 : 0;
        }
    }

    // Nobody can wait where there is no level.
    void CountFitting()
    {
        // A level counts only if it fits all three choices. This runs at each change, and the
        // result is only shown: SaveSettings doesn't depend on it.
        int fitting = LevelsHandler.Instance!.AllNormalLevelsInfo.Concat(LevelsHandler.Instance.AllHardLevelsInfo)
            .Count(l => Fits(_gameMode, (int)l.LevelBase) && Fits(_difficulty, (int)l.Difficulty) && Fits(_hardMode, (int)l.Mode));
        (_fitting.Key, _fitting.Values) = (fitting > 0 ? "races.fitting" : "races.none_fits", [fitting]);
        _fitting.Tone = fitting > 0 ? Theme.Text.Secondary : Theme.Status.Warning;

        static bool Fits(Segments choice, int value) => choice.Index == 0 || choice.Index - 1 == value;
    }

    void SaveSettings()
    {
        (Saved[Base], Saved[Difficulty], Saved[Mode]) = (_gameMode.Index - 1, _difficulty.Index - 1, _hardMode.Index - 1);
        Saved[Else] = _ifNotFound.IsOn ? 1 : 0;
        SaveManager.SaveAllDatas();
        Disable();
    }

    void SetDefault()
    {
        // Must come before Initialize, which takes the preset only while nothing is saved. The
        // clearing is stored at once, without a press on save.
        Saved.Clear();
        SaveManager.SaveAllDatas();
        Initialize();
    }

    /// <summary>The easiest level that is open and not completed, else one whose rewards aren't all taken; normal levels before hard ones.</summary>
    internal static LevelInformation? GetNextNotCompletedLevel()
    {
        // The reason goes before the mode: an open hard level is taken before a completed normal
        // one that still has rewards.
        foreach (Func<LevelInformation, bool> isLeft in (Func<LevelInformation, bool>[])[IsNext, HasRewards])
            foreach (var mode in (LevelMode[])[LevelMode.Simple, LevelMode.Hard])
                if (LevelsOf(mode).Where(isLeft).MinBy(level => level.Difficulty) is { } next) return next;
        return null;

        // A level that needs no other one before it doesn't count as next.
        static bool IsNext(LevelInformation level) =>
            level.NeedPassLevelToOpenThis is { } first && LevelsHandler.IsCompletedLevel(first) && !LevelsHandler.IsCompletedLevel(level);
        // Without a reward object the comparison with false fails, so such a level has nothing
        // left.
        static bool HasRewards(LevelInformation level) =>
            LevelsHandler.IsCompletedLevel(level) && level.MenuLevelReward?.IsAllSimpleRewardsCompleted() == false;
        // The order decides between equals, as MinBy keeps the first of them: surf, then
        // challenge, then bhop.
        static IEnumerable<LevelInformation> LevelsOf(LevelMode mode) =>
        [
            .. LevelsHandler.Instance!.GetLevelInformations(LevelInformation.LevelGameplay.Legacy, LevelInformation.LevelBaseType.Surf, mode),
            .. LevelsHandler.Instance!.GetLevelInformations(LevelInformation.LevelGameplay.Challenge, LevelInformation.LevelBaseType.Challenge, mode),
            .. LevelsHandler.Instance!.GetLevelInformations(LevelInformation.LevelGameplay.Legacy, LevelInformation.LevelBaseType.Bhop, mode),
        ];
    }
}
