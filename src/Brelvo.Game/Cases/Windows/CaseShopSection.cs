namespace Brelvo.Game.Cases.Windows;

/// <summary>All cases that can be bought, in groups: one look tells what is open, what it costs and what the next one waits for.</summary>
public sealed class CaseShopSection : PageSection
{
    const int Across = 6;

    readonly Column _groups = new() { Gap = Theme.Space.X4 };

    public CaseShopSection() : base("cases.shop")
    {
        Content.Add(new ScrollView { Margin = new(-6, 0), Padding = new(6, 6), Children = { _groups } });
        Hints.Add([new KeyHint("cases.hint_look", Key.Enter, Key.PadSouth), new KeyHint("menu.hint_section", Key.Z, Key.C, Key.PadLeftTrigger, Key.PadRightTrigger), new KeyHint("menu.hint_back", Key.Escape, Key.PadEast)]);
        Note = "cases.fair";
    }

    public Action<CaseView>? OnOpen { get; set; }

    public void Show(IEnumerable<(string Title, IReadOnlyList<CaseView> Cases)> groups, Func<CurrencyType, double> balance)
    {
        _groups.Refill(groups.Select(group =>
        {
            var grid = new Grid { Columns = Across, Gap = Theme.Page.Gutter };
            grid.Children.Add(group.Cases.Select(c => new CaseCard(c, balance(c.Currency), () => OnOpen?.Invoke(c))));
            return new Column { Gap = Theme.Space.X3, Children = { new Label(group.Title) { Style = Theme.Type.LeadStrong }, grid } };
        }));
        FirstFocus = Canvases.Controls(_groups).FirstOrDefault();
    }
}
