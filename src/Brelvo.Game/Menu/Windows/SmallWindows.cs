/*
 * Builds windows for news, a rating and the choice between two saves, and returns them without
 * opening them. The methods keep no state: what the player decides reaches the caller through the
 * actions passed in. Buttons bound to window.Close close the window themselves; the other actions
 * go straight to the caller, who has to close it where that is wanted. StarRow is the rating's
 * input, and SaveFacts holds what CloudSave sets side by side.
 */
using Brelvo.Game.Items;
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Items.Windows;

namespace Brelvo.Game.Menu.Windows;

/// <summary>Windows that say one thing and ask one question.</summary>
public static class SmallWindows
{
    /// <summary>What this version brings, and something for reading it.</summary>
    public static Window News(string version, IEnumerable<string> lines, IReadOnlyList<SkinInfo> items, RewardCell gift, Action look)
    {
        var shown = new Row { Gap = Theme.Space.X2 };
        shown.Children.Add(items.Select(i => i.Cell(ItemFormat.Medium)));
        var texts = new Column { Gap = Theme.Space.X2 };
        // The lines are finished texts, set as Text, while the headings below are given to Label
        // as keys.
        texts.Children.Add(lines.Select(line => new Row { Gap = Theme.Space.X3, Across = Align.Start, Children = { new Icon("check") { IsSmall = true, Tone = Theme.Accent.Base, Margin = new(0, 2, 0, 0) }, new Label { Text = line, Grow = 1 } } }));
        (gift.Width, gift.Grow) = (120, 0);
        var window = new Window("news.title", version) { Extent = Theme.Size.WindowMedium };
        window.Content.Add(
        [
            texts, new Label("news.items") { Style = Theme.Type.Label, Margin = new(0, Theme.Space.X2, 0, 0) }, shown,
            new Row { Gap = Theme.Space.X4, Margin = new(0, Theme.Space.X2, 0, 0), Children = { gift, new Label("news.gift") { Tone = Theme.Text.Secondary, Grow = 1 } } },
        ]);
        window.Footer.Add([new Button("news.collection") { Icon = "album", OnClick = look }, new Spacer(), new Button("menu.understood") { Kind = ButtonKind.Primary, OnClick = window.Close }]);
        // The cell passed in is used itself, with its width and growth changed above, so it should
        // be one made for this window.
        window.FirstFocus = gift;
        return window;
    }

    /// <summary>Five stars. Nothing is sent before the player says so, and "never" means never.</summary>
    public static Window Rating(Action<int> send, Action never)
    {
        var stars = new StarRow();
        var window = new Window("review.title");
        // Index counts from 0 and is -1 while nothing is chosen, so the button starts disabled.
        // The fourth star has Index 3 and sends 4.
        var say = new Button("review.send") { Kind = ButtonKind.Primary, Interactable = false, OnClick = () => send(stars.Index + 1) };
        stars.OnChange = _ => say.Interactable = true;
        window.Content.Add([new Label("review.text") { Style = Theme.Type.Lead, Tone = Theme.Text.Secondary }, stars]);
        window.Footer.Add([new Button("review.never") { Kind = ButtonKind.Ghost, OnClick = never }, new Spacer(), new Button("review.later") { OnClick = window.Close }, say]);
        window.FirstFocus = stars;
        return window;
    }

    /// <summary>
    /// Coins is a number because the two saves are compared by it; the others are only shown and
    /// come as ready text.
    /// </summary>
    public sealed record SaveFacts(string When, string Levels, string Items, double Coins);

    /// <summary>Two states of the same player side by side. What is kept and what is lost stands there before the choice.</summary>
    public static Window CloudSave(SaveFacts here, SaveFacts cloud, Action keep, Action take)
    {
        var window = new Window("cloud.title") { Extent = Theme.Size.WindowMedium };
        window.Content.Add(
        [
            new Label("cloud.text") { Style = Theme.Type.Lead, Tone = Theme.Text.Secondary },
            new Row { Gap = Theme.Page.Gutter, Across = Align.Stretch, Children = { Card("cloud.here", "monitor", here, cloud), Card("cloud.there", "cloud", cloud, here) } },
        ]);
        window.Footer.Add([new Spacer(), new Button("cloud.keep") { OnClick = keep }, new Button("cloud.take") { Kind = ButtonKind.Primary, OnClick = take }]);
        // Going back runs the same action as the keep button, so the caller gets an answer that
        // way too.
        window.OnBack = keep;
        return window;

        // Called twice with the facts swapped, so each card measures itself against the other.
        // With 1500 and 900 coins just the 1500 is coloured; with equal sums neither is. The
        // comparison uses the exact values, the text whole numbers: 10.4 and 10.2 both read 10,
        // yet the first is coloured.
        static Panel Card(string name, string icon, SaveFacts facts, SaveFacts other) => new()
        {
            Grow = 1, Surface = Theme.Surface.Card, Border = Color.Clear, Radius = Theme.Radius.Control, Padding = Theme.Space.X4,
            Children =
            {
                new Column
                {
                    Children =
                    {
                        new Row { Gap = Theme.Space.X2, Margin = new(0, 0, 0, Theme.Space.X2), Children = { new Icon(icon) { Tone = Theme.Text.Secondary }, new Label(name) { Style = Theme.Type.LeadStrong } } },
                        new FactLine("cloud.when", facts.When), new FactLine("progress.levels", facts.Levels), new FactLine("progress.items", facts.Items),
                        new FactLine("cloud.coins", facts.Coins.ToString("N0"), facts.Coins > other.Coins ? Theme.Status.Success : null),
                    },
                },
            },
        };
    }

    /// <summary>Chosen like any row of options: by click, or with left and right.</summary>
    sealed class StarRow : Engine.UI.Controls.Choice
    {
        const float Star = 44, Gap = 12;

        /// <summary>
        /// Paint fills the stars up to and including Index, so -1 leaves them all empty. The extra
        /// 8 gives 4 above and below a star.
        /// </summary>
        public StarRow() { Index = -1; Height = Star + 8; }

        protected override int Count => 5;
        public override void OnPointerClick(PointerEvent pointer) { if (IsUse(pointer)) Choose((int)((pointer.On(this).X - Left) / (Star + Gap))); }
        /// <summary>
        /// The width that five stars and four gaps leave over, halved to centre them: 400 - 220 -
        /// 48 = 132 gives 66.
        /// </summary>
        float Left => (Size.X - 5 * Star - 4 * Gap) / 2;

        protected override void Paint(Painter painter)
        {
            for (int i = 0; i < 5; i++) painter.Icon(i <= Index ? "star-full" : "star", new(Left + i * (Star + Gap), 4, Star, Star), i <= Index ? Theme.Status.Warning : Theme.Text.Disabled);
        }
    }
}
