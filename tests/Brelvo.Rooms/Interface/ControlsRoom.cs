/*
 * Shows the controls of the interface side by side in their states, on one page. Content places a
 * grid of buttons, a panel of sizes and three columns below them. States that are properties, such
 * as disabled or selected, are set while the widgets are made. Hover, pressed and focused come
 * from input, so the widgets only get these words as names, and Posing later walks the tree and
 * sends the matching events. The names are therefore the link between the two halves and must stay
 * the same in both.
 */
using Brelvo.Game.Hud.Indicators;

namespace Brelvo.Rooms.Interface;

public sealed class ControlsRoom : UiRoom
{
    public override string About => "every control in every state";

    /// <summary>
    /// Places are fixed numbers that fit together. A row of states takes 92 + 5 * 152 = 852 and so
    /// ends at 900, before the panel at 948. The lower columns start at 48, 448 and 848, each 384
    /// wide with 16 between them, and the last ends at 1232 like the panel. Widening one means
    /// moving its neighbours.
    /// </summary>
    protected override Widget Content() => new Layer
    {
        Children =
        {
            new Label { Text = "Controls", Style = Theme.Type.Heading, Place = new(Anchor.TopLeft, 48, 32) },
            new Column
            {
                Place = new(Anchor.TopLeft, 48, 94), Gap = 16, Across = Align.Start,
                Children =
                {
                    States("", text => new Label { Text = text, IsNote = true }),
                    States("Primary", _ => new Button("Play") { Kind = ButtonKind.Primary, Icon = "play" }),
                    States("Secondary", _ => new Button("Restart")),
                    States("Ghost", _ => new Button("Show all") { Kind = ButtonKind.Ghost }),
                    States("Danger", _ => new Button("Delete save") { Kind = ButtonKind.Danger }),
                    States("Icon", _ => new Button { Icon = "eye" }),
                },
            },
            new Panel
            {
                Place = new(Anchor.TopLeft, 948, 88), Width = 284, Padding = Theme.Space.X4,
                Children =
                {
                    new Column
                    {
                        // The numbers in the captions are plain text and do not follow the
                        // formats, so they have to be changed along with them.
                        Gap = 12, Across = Align.Start,
                        Children =
                        {
                            new Label { Text = "Sizes", Style = Theme.Type.Label },
                            new Button("Small 32") { Kind = ButtonKind.Primary, Format = ButtonFormat.Small },
                            new Button("Normal 40") { Kind = ButtonKind.Primary },
                            new Button("Large 52") { Kind = ButtonKind.Primary, Format = ButtonFormat.Large },
                            new Label { Text = "Key hints", Style = Theme.Type.Label },
                            new Row { Gap = 8, Children = { new KeyCap("Esc"), new KeyCap("Enter"), new KeyCap("Q"), new KeyCap("E") } },
                            new Row
                            {
                                Gap = 8,
                                Children =
                                {
                                    new KeyCap("B") { IsRound = true },
                                    new KeyCap("A") { IsRound = true },
                                    new KeyCap("LB"),
                                    new KeyCap("RB"),
                                },
                            },
                            new Label { Text = "Round caps for face buttons. The last device used decides which set is shown.", IsNote = true },
                        },
                    },
                },
            },
            Choices(), Rows(), Progress(),
        },
    };

    /// <summary>
    /// Shows the controls with which one chooses or enters something, mostly in pairs of set and
    /// unset, or filled and empty.
    /// </summary>
    static Column Choices()
    {
        // Shared by the two options only, which makes them one choice; the two toggles before them
        // stay independent.
        var group = new ToggleGroup();
        return new()
        {
            Place = new(Anchor.TopLeft, 48, 536), Width = 384, Gap = 16,
            Children =
            {
                new Label { Text = "Choice", Style = Theme.Type.Title },
                new Row { Gap = 24, Children = { new Switch("Switch on") { IsOn = true }, new Switch("Switch off") } },
                new Row
                {
                    Gap = 24,
                    Children =
                    {
                        new Toggle("Toggle") { IsOn = true },
                        new Toggle("Toggle"),
                        new Toggle("Option") { Group = group, IsOn = true },
                        new Toggle("Option") { Group = group },
                    },
                },
                new Segments("Off", "Low", "Medium", "High") { Index = 2 },
                new Selector("Run where I look", "Joystick"),
                new Slider { Value = .62f, Describe = v => $"{v * 100:0} %" },
                new TextField("Search") { Icon = "search" },
                new TextField { Text = "Room code K7F" },
            },
        };
    }

    static Column Rows()
    {
        // Tabs are made first and kept in a variable, because the marks are set by calls and
        // cannot be part of the initializer below.
        var tabs = new TabStrip("Knives", "Hands", "Cases", "Patterns");
        tabs.Mark(2, 2);
        tabs.Mark(3, 0);
        // The state does two jobs. "selected" and "disabled" take effect here as properties, while
        // "hover" and "focused" only become the name that Pose looks for. An empty state leaves a
        // normal row.
        ListRow Line(string text, string state = "") => new(text)
        {
            Icon = "flag", Name = state, IsSelected = state == "selected", Interactable = state != "disabled",
            Content = { new Label { Text = "12 / 31", IsNote = true } },
        };
        return new()
        {
            Place = new(Anchor.TopLeft, 448, 536), Width = 384, Gap = 12,
            Children =
            {
                new Label { Text = "Tabs and rows", Style = Theme.Type.Title },
                tabs,
                new Panel
                {
                    Padding = 9,
                    Children =
                    {
                        new Column
                        {
                            Gap = 4,
                            Children =
                            {
                                Line("Normal row"),
                                Line("Hover", "hover"),
                                Line("Selected, the bar glows", "selected"),
                                Line("Focused", "focused"),
                                Line("Disabled, with the reason", "disabled"),
                            },
                        },
                    },
                },
                new Row
                {
                    Gap = 8,
                    Children =
                    {
                        new Chip("Plain"),
                        new Chip("New") { Tone = Theme.Accent.Base },
                        new Chip("Done") { Tone = Theme.Status.Success },
                        new Chip("23:10:45") { Tone = Theme.Status.Warning },
                        new Chip("Full") { Tone = Theme.Status.Danger },
                        new Badge { Count = 2 },
                        new Badge(),
                    },
                },
            },
        };
    }

    /// <summary>
    /// Puts partial values beside full ones and beside a ring without a value, so that each look
    /// can be compared. The texts in the rings are written by hand: "64 %" must be changed together
    /// with .64.
    /// </summary>
    static Column Progress() => new()
    {
        Place = new(Anchor.TopLeft, 848, 536), Width = 384, Gap = 16,
        Children =
        {
            new Label { Text = "Progress", Style = Theme.Type.Title },
            new ProgressBar { Value = .64f },
            new ProgressBar { Value = .64f, IsThin = true },
            new ProgressBar { Value = 1, Tone = Theme.Status.Success },
            new Rail(5) { Lit = 3, Height = 8 },
            new Rail(8) { Lit = 6 },
            new StageRail { Marks = [Theme.Status.Success, Theme.Accent.Base, Theme.Status.Info, Theme.Status.Warning, Theme.Status.Danger], Now = 2.45f },
            new Row
            {
                Gap = 24,
                Children =
                {
                    new Ring { Value = .64f, Children = { new Label { Text = "64 %", Style = Theme.Type.Numeral, Place = Anchor.Center } } },
                    new Ring
                    {
                        Value = 1, Tone = Theme.Status.Success,
                        Children = { new Icon("check") { Place = Anchor.Center, Tone = Theme.Status.Success } },
                    },
                    new Ring { Children = { new Icon("percent") { Place = Anchor.Center, Tone = Theme.Text.Disabled } } },
                },
            },
        },
    };

    /// <summary>
    /// Makes one row of the grid: a caption and then the same widget five times, made anew for each
    /// state because a widget can show only one. The maker gets the state as text; the heading row
    /// prints it, and the buttons ignore it.
    /// </summary>
    static Row States(string name, Func<string, Widget> make)
    {
        var row = new Row { Children = { new Label { Text = name, IsNote = true, Width = 92 } } };
        foreach (string state in (string[])["Normal", "Hover", "Pressed", "Focused", "Disabled"])
        {
            var widget = make(state);
            // Pose compares with lower case words, so "Hover" has to become "hover" here.
            widget.Name = state.ToLowerInvariant();
            // Disabled is a property and is set at once. The labels of the heading row get the
            // same names, and the type test passes over widgets that are not controls.
            if (widget is Control { Name: "disabled" } control) control.Interactable = false;
            // The fixed width keeps the states in line from row to row, whatever the width of the
            // button in it.
            row.Add(new Row { Width = 152, Children = { widget } });
        }
        return row;
    }

    /// <summary>
    /// Adds the posing after the base class has built the room. It gets the whole scene, so it also
    /// reaches the list rows and not just the grid.
    /// </summary>
    public override void Build(Scene scene)
    {
        base.Build(scene);
        scene.Add(new SceneObject { Components = { new Posing(scene) } });
    }

    /// <summary>Brings the controls into the states that they are named after.</summary>
    sealed class Posing(Scene scene) : Component
    {
        /// <summary>
        /// Waits for the start of the component instead of posing during Build, while the scene is
        /// still being put together.
        /// </summary>
        protected override void OnStart() => Pose(scene);

        /// <summary>
        /// Goes through the tree from parent to child, since the controls sit deep inside rows,
        /// columns and panels. Objects that are not controls are passed through, and names without
        /// a case here, such as "normal" or "selected", change nothing.
        /// </summary>
        static void Pose(SceneObject from)
        {
            if (from is Control control)
            {
                // A press begins with the pointer over the control, so "pressed" gets the enter
                // event as well and gets it first.
                if (control.Name is "hover" or "pressed") control.OnPointerEnter(new());
                // No release follows, so the button stays held for the picture.
                if (control.Name == "pressed") control.OnPointerDown(new() { Id = Pointer.LeftButton });
                if (control.Name == "focused") Focus.Set(control);
            }
            foreach (var child in from.Children) Pose(child);
        }
    }
}
