/*
 * Shows one level with its name, state and stages above a button that starts it. Show does all the
 * work: it chooses the level, looks up its unfinished run and derives each text from whether there
 * is one. The button reads the two fields at the moment it is pressed, so it starts what was shown
 * last.
 */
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

    /// <summary>
    /// Null until the first Show, which therefore has to come before the button can be pressed.
    /// </summary>
    LevelInformation _level = null!;
    UnfinishedRun? _run;

    public NextRun()
    {
        Button = new("menu.continue")
        {
            Kind = ButtonKind.Primary, Format = ButtonFormat.Large, Icon = "play",
            OnClick = () => LevelInformationController.Load(_level, isContinue: _run != null),
            Components = { new UIGradient(), new GradientButtonAnimation() },
        };
        (Gap, Margin, Across) = (Theme.Space.X1, new(0, 0, 0, ToButton - Theme.Space.X1), Align.Start);
        _stages.Width = Button.Width = Theme.Page.Columns(3);
        // The gap of the column falls on both sides of the spacer, so two gaps are taken off its
        // height. Together they make exactly ToButton between stages and button.
        Children.Add([_what, _name, _where, new Widget { Height = Theme.Space.X3 }, _stages, new Widget { Height = ToButton - 2 * Theme.Space.X1 }, Button]);
    }

    public Button Button { get; }

    public void Show()
    {
        _level = Choose([.. LevelsHandler.Instance!.AllLevelsInfo.Where(l => !l.IsHub)]);
        _run = UnfinishedRun.Of(_level);
        _what.Key = _run != null ? "menu.unfinished" : "menu.next_level";
        _name.Key = _level.TextNameTranslated;
        bool isEndless = _level.Mode == LevelMode.Endless;
        _where.Key = _run != null ? "menu.unfinished_at" : isEndless ? "endless.endless" : "menu.stages";
        // The stage counts from zero, so a run at Stage 2 is shown as stage 3. The order of the
        // values has to match the placeholders of the chosen text.
        _where.Values = _run != null
            ? [_run.Stage + 1, _level.StageReferences.Count, AbbrevationUtility.AbbreviateTimeHoursMinutesSeconds(_run.Seconds)]
            : [_level.StageReferences.Count];
        _stages.Tones = isEndless ? [] : [.. _level.StageColors.Select(color => new Tone(StagePalette.Of(color).Accent))];
        // Without a run no stage is lit.
        _stages.Lit = _run?.Stage ?? 0;
        Button.Label!.Key = _run != null ? "menu.continue" : "menu.play";
    }

    /// <summary>An unfinished run, the last played first; else the level played last, or what follows it; else the first one that is left.</summary>
    static LevelInformation Choose(IReadOnlyList<LevelInformation> levels)
    {
        // Needs at least one level, as the first one stands in when nothing has been played.
        var last = LevelsHandler.Instance!.LastPlayed ?? levels[0];
        // The last level then occurs twice in the sequence, which only moves it to the front of
        // the search.
        if (levels.Prepend(last).FirstOrDefault(l => UnfinishedRun.Of(l) != null) is { } unfinished) return unfinished;
        static bool IsLeft(LevelInformation? level) => level != null && LevelsHandler.GetLevelState(level) == LevelState.NotCompleted;
        // A look at a hard level leads nobody off his way.
        LevelInformation?[] ahead = last.Mode == LevelMode.Simple ? [last, last.NextLevelInformation] : [];
        // If level 4 was played last and is completed, level 5 follows when it is open and not
        // completed. After a hard or endless level the search starts at the head of the list, and
        // with nothing left it stays with the last level.
        return ahead.Concat(levels).FirstOrDefault(IsLeft) ?? last;
    }
}
