namespace Brelvo.Game.Hub.Look;

/// <summary>What can be read in the harbour: the boards' figures, and over each ring what is missing or what it costs.</summary>
public static class HubSigns
{
    const int Unit = 100; // to the metre

    static readonly Dictionary<string, string> Icons = new()
    {
        ["levels"] = "flag", ["achievements"] = "trophy", ["secrets"] = "secret", ["superSecrets"] = "eye", ["gold"] = "medal", ["diamond"] = "star-full", ["vip"] = "crown",
        ["coins"] = "coin", ["likes"] = "like", ["items"] = "knife", ["cases"] = "crate", ["time"] = "clock", ["losses"] = "return", ["trophies"] = "medal", ["rewards"] = "gift",
        ["research"] = "flask", ["upgrades"] = "hub",
    };

    /// <summary>Floats over a ring.</summary>
    public static SceneObject Over(HubThings.Entry entry, UpgradeState state)
    {
        var (icon, text) = state == UpgradeState.Blocked && entry.Needs.Count > 0 ? Need(entry) : Price(entry);
        var row = new Row { Gap = 14, Place = Anchor.Center };
        if (state == UpgradeState.Blocked) row.Add(new Icon("lock") { Width = 40, Height = 40 });
        if (icon != "") row.Add(new Icon(icon) { Width = 52, Height = 52 });
        row.Add(new Label { Text = text, Style = Theme.Type.Display });
        return new("Sign") { Components = { new Sign { Turns = true, Reach = entry.Is == "ornament" ? 32 : 110 } }, Children = { new WorldCanvas { Width = 420, Height = 100, MetresPerUnit = .03f, PixelsPerUnit = 1, Children = { row } } } };
    }

    static (string, string) Need(HubThings.Entry entry) => entry.Needs.First() is var (what, count) && what == "vip" ? ("crown", "") : (Icons[what], $"0/{count}");

    static (string, string) Price(HubThings.Entry entry)
    {
        if (entry.Costs.Count == 0) return ("gift", "");
        var (what, price) = entry.Costs.First();
        return (Icons[what], price.ValueKind == System.Text.Json.JsonValueKind.Number ? price.GetInt32().ToString("N0") : $"x{price.GetArrayLength()}");
    }

    /// <summary>The figure in a showcase of the lobby.</summary>
    public static SceneObject InShowcase(string shows, string figure) => new WorldCanvas
    {
        Width = 340, Height = 220, PixelsPerUnit = 1, LocalPosition = new(0, 0, .02f), LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI),
        Children = { new Column { Gap = 4, Place = Anchor.Center, Across = Align.Center, Children = { new Icon(Icons.GetValueOrDefault(shows, "flag")) { Width = 84, Height = 84 }, new Label { Text = figure, Style = Theme.Type.NumeralHero } } } },
    };

    /// <summary>The figure on a board, whose front looks along z.</summary>
    public static SceneObject OnBoard(string shows, string figure) => new("Sign") { Components = { new Sign() }, Children = { Text(shows, figure) } };

    static WorldCanvas Text(string shows, string figure) => new()
    {
        Width = BoardMesh.Width * Unit, Height = BoardMesh.Height * Unit, PixelsPerUnit = 1, LocalPosition = new(0, BoardMesh.Foot + BoardMesh.Height / 2, BoardMesh.Front),
        LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI),
        Children =
        {
            new Column
            {
                Gap = 8, Place = Anchor.Center, Across = Align.Center,
                Children = { new Icon(Icons.GetValueOrDefault(shows, "flag")) { Width = 100, Height = 100 }, new Label { Text = figure, Style = Theme.Type.NumeralHero } },
            },
        },
    };
}
