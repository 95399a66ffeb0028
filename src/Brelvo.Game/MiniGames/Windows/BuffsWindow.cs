using Brelvo.Engine.UI.Windows;
using Brelvo.Game.Items;
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Items.Windows;

namespace Brelvo.Game.MiniGames.Windows;

/// <summary>
/// What the two buff items do to a run: seven figures and up to two switches. Who has made the Phantom may let another pair work than the one he wears.
/// </summary>
public sealed class BuffsWindow : Window
{
    readonly Row _pair = new() { Gap = Theme.Page.Gutter };
    readonly Grid _figures = new() { Columns = 2, Gap = Theme.Space.X2 };
    readonly Column _switches = new() { Gap = Theme.Space.X2 };
    readonly Switch _own = new("buffs.own_pair");
    readonly Label _text = new("buffs.own_pair_text") { Style = Theme.Type.Caption, Tone = Theme.Text.Secondary, Grow = 1 };
    readonly Row _phantom;

    public BuffsWindow() : base("buffs.title")
    {
        (HearsEscape, Extent) = (true, Theme.Size.WindowMedium);
        _phantom = new() { Gap = Theme.Space.X3, Children = { new Icon("ghost") { Tone = GameTheme.Of(CurrencyType.Ascent).Tone }, _own, _text } };
        Content.Add([_pair, _figures, _switches, _phantom]);
        FirstFocus = _own;
    }

    /// <summary>The other pair is switched on or off.</summary>
    public Action<bool>? OnOwnPair { set => _own.OnChange = value; }
    /// <summary>Another knife, or other hands, are wanted.</summary>
    public Action<SkinItemType>? OnChoose { get; set; }

    /// <param name="switches">What works at level 3 of the two collections.</param>
    /// <param name="canChoose">The Phantom is made.</param>
    public void Show(SkinInfo knife, int knifeLevel, SkinInfo hands, int handsLevel, IEnumerable<BuffLine> figures, IReadOnlyList<BuffLine> switches, bool canChoose, bool isOwnPair)
    {
        _pair.Refill(Worn(knife, knifeLevel, SkinItemType.Knife, canChoose && isOwnPair), Worn(hands, handsLevel, SkinItemType.Hands, canChoose && isOwnPair));
        _figures.Refill(figures.Select(f => new FactLine(f.Name, f.Value) { Icon = f.Icon, Margin = new(0, 0, Theme.Space.X4, 0) }));
        _switches.Refill(switches.Count == 0
            ? [new Label("buffs.no_switch") { Tone = Theme.Text.Disabled }]
            : switches.Select(s => new Row { Gap = Theme.Space.X3, Children = { new Icon(s.Icon) { Tone = Theme.Accent.Base }, new Label(s.Name) { Grow = 1 } } }));
        _phantom.SetActive(canChoose);
        _own.IsOn = isOwnPair;
    }

    Row Worn(SkinInfo item, int level, SkinItemType type, bool canChoose) => new()
    {
        Grow = 1, Gap = Theme.Space.X3,
        Children =
        {
            item.Cell(ItemFormat.Medium),
            new Column
            {
                Grow = 1, Gap = Theme.Space.X1, Across = Align.Start,
                Children =
                {
                    new Label { Text = item.ItemName, Style = Theme.Type.Label, MostLines = 1 },
                    new Label("buffs.level_of", ItemCells.CollectionText(item.CollectionName), LaboratorySection.Roman(level)) { Style = Theme.Type.Caption, Tone = Theme.Text.Secondary, MostLines = 1 },
                    new Button("buffs.other") { Format = ButtonFormat.Small, ActiveSelf = canChoose, OnClick = () => OnChoose?.Invoke(type) },
                },
            },
        },
    };
}
