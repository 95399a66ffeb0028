/*
 * Builds the account panel from a list of entries and keeps its rows current. The constructor
 * makes one row for each entry and remembers it with its label, so a refresh only switches rows on
 * or off and rewrites texts. While the panel is active it refreshes itself on sign-in, sign-out,
 * achievements and cloud copies; HomePage calls the same method for everything else.
 */
using Brelvo.Game.Rewards;
using Brelvo.Game.Services;
using Brelvo.Game.Services.Achievements;

namespace Brelvo.Game.Menu.Pages;

/// <summary>A row of the side panel.</summary>
/// <param name="Text">By its key.</param>
public sealed record SideEntry(string Icon, string Text, Action Open)
{
    /// <summary>What stands at its end.</summary>
    public Func<string> End { get; init; } = () => "";
    /// <summary>
    /// Asked at every refresh, so it should be quick and change nothing.
    /// </summary>
    public Func<bool> IsThere { get; init; } = () => true;
}

/// <summary>The player's profile: his name, where the progress is kept, and the ways to results, the second copy and the pass.</summary>
public sealed class SidePanelMenu : Panel
{
    readonly Label _name = new() { Style = Theme.Type.Label, MostLines = 1 };
    readonly Label _kept = new() { IsNote = true, MostLines = 1 };
    /// <summary>
    /// Keeps entry, row and end label together, so that a refresh needn't search for them.
    /// </summary>
    readonly List<(SideEntry Entry, ListRow Row, Label End)> _rows = [];

    public SidePanelMenu(IEnumerable<SideEntry> entries)
    {
        (Width, Padding) = (232, 6);
        var rows = new Column();
        foreach (var entry in entries)
        {
            var end = new Label { IsNote = true };
            var row = new ListRow(entry.Text) { Icon = entry.Icon, Format = ButtonFormat.Small, OnClick = entry.Open, Content = { end } };
            rows.Add(row);
            _rows.Add((entry, row, end));
        }
        Add(new Column
        {
            Children =
            {
                new Row
                {
                    Padding = new(Theme.Space.X3, Theme.Space.X2), Gap = Theme.Space.X3,
                    Children =
                    {
                        new Icon("user") { Tone = Theme.Text.Secondary },
                        new Column { Grow = 1, Children = { _name, _kept } },
                        new PlayerSpecialRewardsMenuUI(),
                    },
                },
                new Divider { Margin = new(0, 2, 0, Theme.Space.X1) },
                rows,
            },
        });
        Add(new WhileActive(life =>
        {
            life.Listen([GPGManager.OnGPGSigned, GPGManager.OnGPGSignOut], UpdateButtonsInSidePanel);
            life.Listen(AchievementsController.OnUnlockAchievement, _ => UpdateButtonsInSidePanel());
            // Both events carry a bool that is ignored: a failed copy matters as much as a good
            // one, because the line about where progress is kept may change.
            foreach (var copied in (GameEvent<bool>[])[GPSSaveManager.OnSave, GPSSaveManager.OnLoad]) life.Listen(copied, _ => UpdateButtonsInSidePanel());
        }));
    }

    /// <summary>Without a single row it isn't there.</summary>
    public void UpdateButtonsInSidePanel()
    {
        foreach (var (entry, row, end) in _rows)
        {
            row.SetActive(entry.IsThere());
            // A hidden row keeps its old text, and its End isn't called, as it may need what
            // IsThere has just denied.
            if (row.ActiveSelf) end.Text = entry.End();
        }
        _name.Text = AuthorizationCheck.Username;
        // Three cases: the cloud is off, so progress is only here; it is on without trouble, so
        // there are two copies; it is on with trouble, so there is one.
        _kept.Key = !GPSSaveManager.IsEnabled ? "menu.kept_here" : GPSSaveManager.Trouble == null ? "menu.kept_twice" : "menu.kept_once";
        // Has to follow the loop, since it looks at the rows just switched. The home page creates
        // the panel inactive, so this line is also what first brings it up.
        SetActive(_rows.Exists(r => r.Row.ActiveSelf));
    }
}
