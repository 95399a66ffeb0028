/*
 * Fills a list of levels for the chosen leaderboard group and shows the runs of one of them. Turn
 * rebuilds the tabs and rows and then calls Choose, which marks the row and loads name, rating and
 * picture. Both a click on a row and Show lead to Choose, Show by way of Turn. _chosen outlives a
 * change of tab, while _shown and the rows must keep the same order, since Choose matches them by
 * index.
 */
using Brelvo.Game.Hud.Results;
using Brelvo.Game.Level;
using Brelvo.Game.Services;

namespace Brelvo.Game.Menu.Pages;

/// <summary>The best runs of every level that has a table: the levels at the left, the runs of the chosen one beside them.</summary>
public sealed class BoardsPage : Page, IWindowView
{
    const float PictureHeight = 132;

    readonly Column _levels = new() { Gap = 2 };
    readonly Label _name = new() { Style = Theme.Type.Heading, HasShadow = true };
    readonly FillingPicture _picture = new() { Place = Anchor.Fill, Seen = .08f, SinksFrom = .2f };
    readonly WinRating _rating = new();
    readonly TabStrip _tabs;
    List<LevelInformation> _shown = [];
    LevelInformation? _chosen;

    public BoardsPage() : base("menu.best_runs")
    {
        Name = "Best runs";
        // Tabs stand in the order of Leaderboard.Boards, so a tab's index is also the index of its
        // board in Turn and Show.
        _tabs = new([.. Leaderboard.Boards.Select(b => $"selection.{b.Group}")]) { OnChange = Turn };
        Add(new Layer
        {
            Place = new(Anchor.Top, 0, Theme.Page.Title - 6), Width = Theme.Page.Columns(12), Height = Theme.Size.Tab,
            Children = { new Layer { Place = Anchor.Right, Children = { _tabs } } },
        });
        Content.Add(new Row
        {
            Gap = Theme.Page.Gutter, Across = Align.Stretch,
            Children =
            {
                new Panel
                {
                    Width = Theme.Page.Columns(5), Padding = 6,
                    Children = { new ScrollView { Padding = new(2, 2, Theme.Space.X3, 2), Children = { _levels } } },
                },
                new Section
                {
                    Grow = 1, Padding = 0, Gap = 0,
                    Content =
                    {
                        new Layer
                        {
                            Height = PictureHeight,
                            Children =
                            {
                                _picture,
                                new Row
                                {
                                    Place = Anchor.Bottom, AlignX = Align.Stretch, Margin = new(Theme.Space.X6, Theme.Space.X3),
                                    Children = { _name, new Spacer(), _rating.RunsCount },
                                },
                            },
                        },
                        new RatingView(_rating, Theme.Space.X3),
                        new Row
                        {
                            Padding = Theme.Space.X4,
                            Children = { new Spacer(), new Button("rating.to_level") { Icon = "play", OnClick = ToLevel } },
                        },
                    },
                },
            },
        });
        Hints.Add(
        [
            new KeyHint("menu.hint_select", Key.Enter, Key.PadSouth),
            new KeyHint("menu.hint_section", Key.Z, Key.C, Key.PadLeftTrigger, Key.PadRightTrigger),
            new KeyHint("menu.hint_back", Key.Escape, Key.PadEast),
        ]);
        Note = "rating.here";
        // Refills the current tab while keeping _chosen, so a level picked earlier by Show or a
        // click stays selected if it is still offered.
        Add(new WhileActive(_ => Turn(_tabs.Index)));
    }

    /// <summary>
    /// The page is opened by its Name, so the window manager must be its direct parent.
    /// </summary>
    public void Activate() => ((WindowManager)Parent!).Open(Name);
    public void Disable() => ((WindowManager)Parent!).Back();

    /// <summary>Turns to the table of this level. Hard ones have theirs on their own cards only, so they lead to the normal one.</summary>
    public void Show(LevelInformation level)
    {
        // Levels are matched by their name key, not by instance, which is how a hard level finds
        // the normal one. If no board has it, the page stays as it was.
        foreach (var (group, board) in Leaderboard.Boards.Index())
            if (LevelsOf(board).Find(l => l.TextNameTranslated == level.TextNameTranslated) is { } shown)
            {
                // Must be set before Turn, which otherwise keeps the earlier choice or takes the
                // first row.
                _chosen = shown;
                Turn(_tabs.Index = group);
            }
    }

    /// <summary>Those that the player can choose by now.</summary>
    static List<LevelInformation> LevelsOf(Leaderboard.Board board) =>
        [.. board.Levels.Select(b => LevelsHandler.Instance!.AllLevelsInfo.First(l => l.LevelNumber == b.Level)).Where(LevelsPage.IsOffered)];

    void Turn(int group)
    {
        // Checked at each turn, because the levels on offer can change as the player gets on. A
        // group without any loses its tab.
        for (int i = 0; i < Leaderboard.Boards.Length; i++) _tabs.Hide(i, LevelsOf(Leaderboard.Boards[i]).Count == 0);
        // Every level number in a board needs an entry in AllLevelsInfo, as LevelsOf looks it up
        // with First, which throws when there is none.
        _shown = LevelsOf(Leaderboard.Boards[group]);
        _levels.Refill(_shown.Select(level =>
        {
            var best = Leaderboard.Read(level.LevelNumber, 1).Scores;
            // Endless levels show the stored value itself. For the others it is divided by 1000,
            // so 83450 is formatted as 83.45; a level without scores gets a dash.
            string value = best.Count == 0 ? "–" : level.Mode == LevelMode.Endless ? $"{best[0].Value}" : AbbrevationUtility.Time(best[0].Value / 1000f);
            return new ListRow(level.TextNameTranslated)
            {
                OnClick = () => Choose(level),
                Content = { new Label { Text = value, Style = Theme.Type.Label, Tone = best.Count == 0 ? Theme.Text.Disabled : null } },
            };
        }));
        // Comes after Refill because Choose needs the new rows. With an empty list the right side
        // keeps what it showed.
        if (_shown.Count > 0) Choose(_chosen != null && _shown.Contains(_chosen) ? _chosen : _shown[0]);
    }

    void Choose(LevelInformation level)
    {
        _chosen = level;
        // The assignment inside the condition marks the chosen row and clears the others in one
        // pass; the marked one also becomes the first focus.
        for (int i = 0; i < _shown.Count; i++) if (((ListRow)_levels.Children[i]).IsSelected = _shown[i] == level) FirstFocus = (ListRow)_levels.Children[i];
        _name.Key = level.TextNameTranslated;
        _rating.CreateNewWinRating(level);
        // Cleared at once, so the former level's picture doesn't stand under the new name while
        // the icon loads.
        _picture.Picture = null;
        Fade.Run(async life =>
        {
            var picture = await level.LoadIcon().WaitAsync(life);
            // Another level may have been chosen in the meantime. If A and then B are clicked and
            // A's icon arrives last, it is dropped.
            if (_chosen == level) _picture.Picture = picture;
        });
    }

    /// <summary>
    /// Needs a chosen level and a LevelsPage beside this page under the same window manager; First
    /// throws without one.
    /// </summary>
    void ToLevel() => ((WindowManager)Parent!).Children.OfType<LevelsPage>().First().Show(_chosen!);
}
