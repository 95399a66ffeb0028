/*
 * Puts a scroll list, a window and a toast into one Layer, so that their looks can be judged
 * together. Content builds the whole tree anew and hands it back to the base room, and nothing is
 * changed after that.
 */
using Brelvo.Engine.UI.Windows;

namespace Brelvo.Rooms.Interface;

public sealed class WindowsRoom : UiRoom
{
    public override string About => "a window over its page, a toast, a scroll list";

    protected override Widget Content()
    {
        var list = new Column { Gap = 4 };
        // Thirty rows in a panel 500 high leave less than 17 for each with its gap, so the list
        // has something to scroll. The captions run from 9 to 38, which shows numbers of one and
        // two digits.
        for (int i = 0; i < 30; i++)
            list.Add(new ListRow("Lantern Row")
            {
                Icon = "flag",
                Content = { new Label { Text = $"{i + 9}", Style = Theme.Type.Caption } },
            });
        return new Layer
        {
            Children =
            {
                new Panel
                {
                    Place = new(Anchor.TopLeft, 48, 80), Width = 384, Height = 500, Padding = 3,
                    Children = { new ScrollView { Children = { list } } },
                },
                new Window("Leave the race?")
                {
                    Content = { new Label { Text = "The race counts from now on. Leaving costs 5 likes and your place.", Style = Theme.Type.Lead } },
                    Footer = { new Spacer(), new Button("Leave race") { Kind = ButtonKind.Danger }, new Button("Keep racing") { Kind = ButtonKind.Primary } },
                },
                new Toast("medal", Theme.Status.Warning, new("100 stages without a skip"), new("Achievement")) { Place = new(Anchor.TopRight, -32, 24) },
            },
        };
    }
}
