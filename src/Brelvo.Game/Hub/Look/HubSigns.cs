/*
 * Makes the harbour's writing by putting widgets on world canvases of fitting size, place and
 * direction. Over builds its own row from an upgrade's state, while most other methods take
 * finished content, often made by Figure, and differ in where the canvas hangs and from how far it
 * is read. Signs that turn to the viewer need no rotation of their own; the fixed ones are rotated
 * here toward their reader.
 */
namespace Brelvo.Game.Hub.Look;

/// <summary>What can be read in the harbour: the boards' figures, and over each ring what is missing or what it costs.</summary>
public static class HubSigns
{
    const int Unit = 100; // to the metre

    /// <summary>
    /// Over looks up the icon of a blocked upgrade here without a fallback, so a condition that can
    /// block one needs an entry, or building its sign throws.
    /// </summary>
    static readonly Dictionary<ConditionsToOpen, string> Needs = new()
    {
        [ConditionsToOpen.LevelsComplete] = "flag", [ConditionsToOpen.AchievementsCompleted] = "trophy",
        [ConditionsToOpen.SecretsFound] = "secret", [ConditionsToOpen.SuperSecretsFound] = "eye",
        [ConditionsToOpen.SpeedrunGoldTrophies] = "medal", [ConditionsToOpen.SpeedrunDiamondTrophies] = "star-full", [ConditionsToOpen.Vip] = "crown",
    };

    /// <summary>Floats over a ring.</summary>
    public static SceneObject Over(PolygonUpgradeZone upgrade, UpgradeState state)
    {
        // Only Blocked shows a lock with the missing condition; every other state shows the price,
        // so a caller that wants no sign for an owned upgrade has to leave this call out.
        var row = new Row { Gap = 14, Place = Anchor.Center };
        if (state == UpgradeState.Blocked)
            row.Children.Add(
            [
                new Icon("lock") { Width = 40, Height = 40 },
                new Icon(Needs[upgrade.Info.ConditionToOpen]) { Width = 52, Height = 52 },
                new Label { Text = upgrade.GetConditionToOpenCount(), Style = Theme.Type.Display },
            ]);
        else
            row.Children.Add(
            [
                new Icon(IconOf(upgrade.Info.Costs.Type)) { Width = 52, Height = 52 },
                new Label { Text = Text(upgrade.Info.Costs), Style = Theme.Type.Display },
            ]);
        // An ornament's sign has a reach of 32 instead of 110.
        return new("Sign")
        {
            Components = { new Sign { Turns = true, Reach = upgrade.Info.IsOrnament ? 32 : 110 } },
            Children =
            {
                new WorldCanvas
                {
                    Layer = Layers.Signs, Width = 420, Height = 100, MetresPerUnit = .03f, PixelsPerUnit = 1,
                    Children = { row },
                },
            },
        };
    }

    /// <summary>
    /// Free has no case of its own and gets the gift, like any type not named here.
    /// </summary>
    static string IconOf(PriceType price) => price switch
    {
        PriceType.SurfCoin => "coin",
        PriceType.Like => "like",
        PriceType.Items => "knife",
        PriceType.Cases => "crate",
        _ => "gift",
    };
    /// <summary>
    /// Free shows its icon alone. Items and cases tell how many are asked for, so three items read
    /// "x3"; other prices are grouped by the current culture, 12500 as "12,500" in English.
    /// </summary>
    static string Text(HubPrice price) => price.Type switch
    {
        PriceType.Free => "",
        PriceType.Items => $"x{price.ItemIds.Count}",
        PriceType.Cases => $"x{price.CaseIds.Count}",
        _ => price.Value.ToString("N0"),
    };

    /// <summary>Stands over a machine and turns to who comes near.</summary>
    public static SceneObject Floating(Widget content) => new("Sign")
    {
        Components = { new Sign { Turns = true, Reach = 60 } },
        Children = { new WorldCanvas { Width = 420, Height = 160, MetresPerUnit = .02f, PixelsPerUnit = 1, Children = { content } } },
    };

    /// <summary>Stands still, to be read from the front.</summary>
    public static SceneObject Standing(Widget content, float width, float height) => new("Sign")
    {
        Components = { new Sign() },
        Children =
        {
            new WorldCanvas
            {
                // This sign does not follow the viewer, so a half turn about the upright axis
                // brings its writing round to the front.
                Layer = Layers.Signs, Width = width, Height = height, MetresPerUnit = .02f,
                PixelsPerUnit = 1, LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI),
                Children = { content },
            },
        },
    };

    /// <summary>One line of a board or a showcase. Alone it stands below its sign.</summary>
    public static Widget Figure(string icon, string text, bool isAlone, float? part = null)
    {
        // A bar needs room, so a lone figure that has one gets the small icon of 64 instead of
        // 100. Its text keeps the large style, which depends on isAlone only.
        int size = isAlone && part == null ? 100 : 64;
        var (sign, label) = (
            new Icon(icon) { Width = size, Height = size },
            new Label { Text = text, Style = isAlone ? Theme.Type.NumeralHero : Theme.Type.Display });
        Widget figure = isAlone ? new Column { Gap = 8, Across = Align.Center, Children = { sign, label } } : new Row { Gap = 14, Children = { sign, label } };
        // Only null leaves the bar out; a share of 0 still gets an empty one. It is added to the
        // figure itself, so it comes below in a column but at the end of a row.
        if (part is { } share)
            figure.Add(new Panel
            {
                Surface = Theme.Line.Strong, Radius = Theme.Radius.Control, Width = 260, Padding = 0,
                Children = { new ProgressBar { Value = share, HasTrack = false } },
            });
        return figure;
    }

    /// <summary>What a showcase of the lobby tells.</summary>
    public static SceneObject InShowcase(Widget figures) => new WorldCanvas
    {
        Width = 340, Height = 220, PixelsPerUnit = 1, LocalPosition = new(0, 0, .02f),
        LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI),
        Children = { figures },
    };

    /// <summary>
    /// The place is taken from the plaque's face in StandMesh and lifted slightly off it, so the
    /// number follows when the mesh changes. The rotation leans it by 35 degrees to go with its
    /// half turn.
    /// </summary>
    public static SceneObject OnPlaque(string number) => new("Sign")
    {
        Components = { new Sign { Reach = 30 } },
        Children =
        {
            new WorldCanvas
            {
                Width = 100, Height = 60, PixelsPerUnit = 1,
                LocalPosition = StandMesh.PlaqueFace + new Vector3(0, .03f, .02f), LocalRotation = Compass.Turn(180, 35),
                Children = { new Label { Text = number, Style = Theme.Type.Display, Place = Anchor.Center } },
            },
        },
    };

    /// <summary>Cut into the floor, small enough to be found late: read by whoever looks along z.</summary>
    public static SceneObject InFloor(Widget words) => new("Sign")
    {
        Components = { new Sign { Reach = 26 } },
        Children =
        {
            new WorldCanvas
            {
                // The writing looks down at the floor. The tiny share of z gives the direction a
                // heading, which one straight down would not have, and so settles which way up the
                // words lie. At .013 metres per unit it is 7.8 metres wide.
                Width = 600, Height = 60, MetresPerUnit = .013f, PixelsPerUnit = 1,
                LocalPosition = new(0, .05f, 0), LocalRotation = Compass.Look(new(0, -1, -.0005f)),
                Children = { words },
            },
        },
    };

    /// <summary>What a board tells, whose front looks along z.</summary>
    public static SceneObject OnBoard(Widget figures) => new("Sign")
    {
        Components = { new Sign() },
        Children =
        {
            new WorldCanvas
            {
                // Size and centre come from the board's mesh, so the canvas covers the panel
                // exactly: its middle is half the height above the foot. Content is laid out in
                // hundredths of a metre.
                Width = BoardMesh.Width * Unit, Height = BoardMesh.Height * Unit, PixelsPerUnit = 1,
                LocalPosition = new(0, BoardMesh.Foot + BoardMesh.Height / 2, BoardMesh.Front),
                LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI), Children = { figures },
            },
        },
    };
}
