using Brelvo.Game.Level;
using Brelvo.Game.Menu.Selection;
using Brelvo.Game.World;

namespace Brelvo.Game.Menu.Pages;

/// <summary>What most players come for: the unfinished run, or else the next level, with one button that starts it.</summary>
sealed class NextRun : Column
{
    const float ToButton = 20;

    readonly Label _what = new() { Style = Theme.Type.Label, Tone = Theme.Accent.Bright, HasShadow = true };
    readonly Label _name = new() { Style = Theme.Type.Display, HasShadow = true, MostLines = 1 };
    readonly Label _where = new() { Style = Theme.Type.Lead, HasShadow = true };
    readonly Rail _stages = new() { Height = Theme.Size.Progress, Gap = Theme.Space.X1 };

    LevelInformation _level = null!;
    bool _isContinue;

    public NextRun()
    {
        Button = new("menu.continue")
        {
            Kind = ButtonKind.Primary, Format = ButtonFormat.Large, Icon = "play", OnClick = () => LevelInformationController.Load(_level, _isContinue),
            Components = { new UIGradient(), new GradientButtonAnimation() },
        };
        (Gap, Margin, Across) = (Theme.Space.X1, new(0, 0, 0, ToButton - Theme.Space.X1), Align.Start);
        _stages.Width = Button.Width = Theme.Page.Columns(3);
        Children.Add([_what, _name, _where, new Widget { Height = Theme.Space.X3 }, _stages, new Widget { Height = ToButton - 2 * Theme.Space.X1 }, Button]);
    }

    public Button Button { get; }

    public void Show()
    {
        (_level, _isContinue) = Choose([.. LevelsHandler.Instance!.AllLevelsInfo.Where(l => !l.IsHub)]);
        int stage = _isContinue ? SaveManager.NOT_COMPLETED_LEVEL_STAGE_NUMBER_STATES.GetValueOrDefault(_level.LevelName) : 0;
        _what.Key = _isContinue ? "menu.unfinished" : "menu.next_level";
        _name.Key = _level.TextNameTranslated;
        _where.Key = _isContinue ? "menu.unfinished_at" : "menu.stages";
        _where.Values = _isContinue
            ? [stage + 1, _level.StageReferences.Count, AbbrevationUtility.AbbreviateTimeHoursMinutesSeconds(SaveManager.NOT_COMPLETED_LEVEL_TIME_STATES[_level.LevelName])]
            : [_level.StageReferences.Count];
        _stages.Tones = [.. _level.StageColors.Select(color => new Tone(StagePalette.Of(color).Accent))];
        _stages.Lit = stage;
        Button.Label!.Key = _isContinue ? "menu.continue" : "menu.play";
    }

    /// <summary>An unfinished run, the last played first; else the level played last, or what follows it; else the first one that is left.</summary>
    static (LevelInformation, bool IsContinue) Choose(IReadOnlyList<LevelInformation> levels)
    {
        var last = levels.FirstOrDefault(l => l.LevelName == SaveManager.PLAY_LEVEL_NAME) ?? levels[0];
        // An endless run ends when it is left.
        static bool IsUnfinished(LevelInformation level) => level.Mode != LevelMode.Endless && SaveManager.NOT_COMPLETED_LEVEL_TIME_STATES.ContainsKey(level.LevelName);
        if ((IsUnfinished(last) ? last : levels.FirstOrDefault(IsUnfinished)) is { } unfinished) return (unfinished, true);
        static bool IsLeft(LevelInformation? level) => level != null && LevelsHandler.GetLevelState(level) == LevelState.NotCompleted;
        // A look at a hard level leads nobody off his way.
        LevelInformation?[] ahead = last.Mode == LevelMode.Simple ? [last, last.NextLevelInformation] : [];
        return (ahead.Concat(levels).FirstOrDefault(IsLeft) ?? last, false);
    }
}
