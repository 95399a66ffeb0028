namespace Brelvo.Game.Cases.Windows;

/// <summary>All cases that can be bought, in groups: one look tells what is open, what it costs and what the next one waits for.</summary>
public sealed class CaseShopSection : PageSection
{
    const int Across = 6;

    readonly List<CaseButtonView> _cases = [];

    public CaseShopSection() : base("cases.shop")
    {
        var groups = new Column { Gap = Theme.Space.X4 };
        Content.Add(new ScrollView { Margin = new(-6, 0), Padding = new(6, 6), Around = 40, Children = { groups } });
        foreach (var group in CasesData.AllCases.GroupBy(GroupOf).OrderBy(g => g.Key.Order))
        {
            var grid = new Grid { Columns = Across, Gap = Theme.Page.Gutter };
            var buttons = group.OrderBy(c => c.Cost).Select(c => new CaseButtonView(c)).ToList();
            grid.Children.Add(buttons);
            _cases.AddRange(buttons);
            groups.Add(new Column { Gap = Theme.Space.X3, Children = { new Label(group.Key.Title) { Style = Theme.Type.LeadStrong }, grid } });
        }
        Hints.Add(new KeyHint("cases.hint_look", Key.Enter, Key.PadSouth));
        Note = "cases.fair";
        Add(new WhileActive(life =>
        {
            life.Listen(CurrencyWallet.OnCurrencyValueChanged, UpdateStates);
            life.Listen(LikesWallet.OnValueChanged, UpdateStates);
            life.Listen(CaseInventory.OnAddCase, _ => UpdateStates());
            UpdateStates();
        }));
    }

    static (int Order, string Title) GroupOf(CaseInfo c) =>
        // Where no pass is sold, everybody may buy what would need it.
        c.CaseTypeValue == CaseInfo.CaseType.Premium && DebugParameters.PurchasesIsAvailable() ? (2, "cases.for_pass")
            : c.PriceCurrency == CurrencyType.Likes ? (1, "cases.for_likes")
            : (0, "cases.for_all");

    void UpdateStates() { foreach (var button in _cases) button.UpdateState(); }
}
