/*
 * Builds three hub windows out of ready values and callbacks: the offer of an upgrade, the list of
 * teleporter places and the two winter challenges. The methods share no state. A caller passes
 * texts that are already formatted, shares from 0 to 1 and the actions to run; it gets back a
 * window that is filled but not opened. The flags and texts are read once while the window is
 * built, so a later change of the data needs a new window. What a press does to the run or the
 * save is left to the callbacks.
 */
using Brelvo.Game.Items.Widgets;

namespace Brelvo.Game.Hub.Windows;

/// <summary>The windows that open while the player walks the hub. Each holds the run while it is open.</summary>
public static class HubWindows
{
    /// <summary>What a place in the hub asks for before it can be bought.</summary>
    public sealed record Requirement(string Text, string Progress, float Part);

    /// <param name="price">An <see cref="Amount"/>, or the cells of the items that it takes.</param>
    /// <param name="isBought">Then the window only tells about it.</param>
    public static Window Upgrade(string number, string name, string text, Requirement? requirement, Widget price, bool canBuy, bool isBought, Action buy)
    {
        var window = new Window("hub.upgrade", number);
        window.Content.Add([new Label { Text = name, Style = Theme.Type.Heading }, new Label { Text = text, Style = Theme.Type.Lead, Tone = Theme.Text.Secondary }]);
        if (requirement is { } needs)
        {
            // Part alone decides whether the requirement is met; the Progress text is only shown.
            // With "3 / 4" and .75 the lock stays and the bar is three quarters full, and from 1
            // on both icon and bar turn to the success tone.
            bool met = needs.Part >= 1;
            window.Content.Add(new Column
            {
                Gap = Theme.Space.X2, Margin = new(0, Theme.Space.X2, 0, 0),
                Children =
                {
                    new Row { Gap = Theme.Space.X2, Children = { new Icon(met ? "check" : "lock") { IsSmall = true, Tone = met ? Theme.Status.Success : Theme.Text.Secondary }, new Label { Text = needs.Text, Grow = 1 }, new Label { Text = needs.Progress, Style = Theme.Type.Label } } },
                    new ProgressBar { IsThin = true, Value = needs.Part, Tone = met ? Theme.Status.Success : Theme.Accent.Base },
                },
            });
        }
        // Once the place is bought, the price widget that was passed in is not placed anywhere.
        if (!isBought) window.Content.Add(new Row { Gap = Theme.Space.X3, Children = { new Label("hub.price") { Tone = Theme.Text.Secondary, Grow = 1 }, price } });
        window.Footer.Add([new Spacer(), new Button("hub.close") { OnClick = window.Close }]);
        // Returning here keeps the buy button out of the footer, so a bought place leaves only the
        // close button.
        if (isBought) { window.Content.Add(new Row { Gap = Theme.Space.X2, Children = { new Icon("check") { Tone = Theme.Status.Success }, new Label("hub.is_yours") { Style = Theme.Type.Label, Tone = Theme.Status.Success } } }); return window; }
        // canBuy is a snapshot that only switches the button. The press runs buy and nothing else,
        // so closing or rebuilding the window is up to that callback.
        window.Footer.Add(new Button("hub.buy") { Kind = ButtonKind.Primary, Interactable = canBuy, OnClick = buy });
        return window;
    }

    /// <param name="Wait">What it still needs; nothing when it can be used.</param>
    public sealed record Place(string Name, bool IsHere, bool IsStart, string? Wait);

    /// <summary>A row a place: one button goes there, the star says where the next visit begins.</summary>
    public static Window Teleporter(IReadOnlyList<Place> places, Action<Place> go, Action<Place> beginThere)
    {
        var rows = new Column { Gap = Theme.Space.X1 };
        var window = new Window("hub.teleporter") { Extent = Theme.Size.WindowMedium };
        foreach (var place in places)
        {
            // The loop variable is new in each pass, so both callbacks keep the place of their own
            // row. The star of the current start stays pressable, so beginThere can be called with
            // the place that is the start already.
            var star = new Button { Kind = ButtonKind.Ghost, Icon = place.IsStart ? "star-full" : "star", Hint = "hub.begin_here", Interactable = place.Wait == null, OnClick = () => beginThere(place) };
            // The row where the player stands gets a button too, labelled as staying, and it calls
            // go with that same place. The callback has to cope with a journey to where he is.
            var leave = new Button(place.IsHere ? "hub.stay" : "hub.go") { MinWidth = 112, Interactable = place.Wait == null, OnClick = () => go(place) };
            rows.Add(new Panel
            {
                Surface = Theme.Surface.Card, Border = place.IsHere ? Theme.Accent.Base : Color.Clear, Radius = Theme.Radius.Control, Padding = new(Theme.Space.X4, Theme.Space.X2),
                Children =
                {
                    new Row
                    {
                        Gap = Theme.Space.X3,
                        Children =
                        {
                            new Icon(place.Wait == null ? "portal" : "lock") { Tone = place.IsHere ? Theme.Accent.Base : Theme.Text.Secondary },
                            new Column { Grow = 1, Children = { new Label { Text = place.Name, Style = Theme.Type.Label, Tone = place.Wait == null ? null : Theme.Text.Disabled }, Below(place) } }, star, leave,
                        },
                    },
                },
            });
            // The focus goes to the first place that he can really travel to, since ??= keeps the
            // earliest. With rows "here", "locked", "open", "open" it is the button of the third.
            // Without such a row nothing is set here.
            if (place is { IsHere: false, Wait: null }) window.FirstFocus ??= leave;
        }
        window.Content.Add(rows);
        return window;

        static Label Below(Place place)
        {
            // The order settles which line wins when several hold: being here beats being the
            // start, and that beats what is still missing. An open place that is neither gets an
            // empty label.
            var label = place.IsHere ? new Label("hub.here") : place.IsStart ? new Label("hub.begins") : new Label { Text = place.Wait ?? "" };
            (label.Style, label.Tone) = (Theme.Type.Caption, Theme.Text.Secondary);
            // The empty label of a plain open place is switched off, so such a row shows its name
            // alone.
            label.ActiveSelf = place.IsHere || place.IsStart || place.Wait != null;
            return label;
        }
    }

    /// <param name="Left">While it runs; nothing before it was started.</param>
    public sealed record Challenge(string Name, string Duration, string? Left, string Progress, float Part, IReadOnlyList<RewardCell> Rewards, Action Start);

    /// <summary>Two challenges of the winter side by side, each with its time and its rewards.</summary>
    public static Window Winter(int tree, int treeMost, params Challenge[] challenges)
    {
        var window = new Window("hub.winter") { Extent = Theme.Size.WindowLarge };
        var row = new Row { Gap = Theme.Space.X6, Across = Align.Stretch };
        foreach (var challenge in challenges)
        {
            // The divider is added before a card only when the row has something in it, so none
            // stands at the outer edges: two challenges give card, divider, card.
            if (row.Children.Count > 0) row.Add(new Divider());
            row.Add(Card(challenge));
        }
        // treeMost is both the upper number of the text and the length of the rail, and tree the
        // lit part of it, so the two always tell the same.
        window.Content.Add([new Row { Gap = Theme.Space.X3, Children = { new Label("hub.winter_text") { Tone = Theme.Text.Secondary, Grow = 1 }, new Label("hub.tree", tree, treeMost) { Style = Theme.Type.Label }, new Rail(treeMost) { Lit = tree, Width = 120, Tone = Theme.Status.Success } } }, row]);
        return window;

        static Column Card(Challenge c)
        {
            var rewards = new Grid { Columns = 3, Gap = Theme.Space.X2 };
            rewards.Children.Add(c.Rewards);
            // A null Left means not started, and then the start button with the duration stands
            // where the remaining time would be. A running challenge has only the chip, so it
            // can't be started twice from here. Part and Progress are shown as they come, and the
            // caller keeps them in step.
            return new()
            {
                Grow = 1, Gap = Theme.Space.X3,
                Children =
                {
                    new Row { Gap = Theme.Space.X2, MinHeight = Theme.Size.ButtonSmall, Children = { new Label { Text = c.Name, Style = Theme.Type.LeadStrong, Grow = 1, MostLines = 1 }, c.Left != null ? new Chip("hub.left", c.Left) : new Button("hub.start", c.Duration) { Kind = ButtonKind.Primary, Format = ButtonFormat.Small, OnClick = c.Start } } },
                    new Row { Gap = Theme.Space.X3, Children = { new ProgressBar { Grow = 1, Value = c.Part }, new Label { Text = c.Progress, Style = Theme.Type.Label } } }, rewards,
                },
            };
        }
    }
}
