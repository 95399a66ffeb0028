namespace Brelvo.Game.Menu.Pages;

/// <summary>A row of the side panel.</summary>
/// <param name="Text">By its key.</param>
public sealed record SideEntry(string Icon, string Text, Action Open)
{
    /// <summary>What stands at its end.</summary>
    public Func<string> End { get; init; } = () => "";
    public Func<bool> IsThere { get; init; } = () => true;
}

/// <summary>What the features show on the first page of the menu, in this order. It says true things only.</summary>
static class HomeEntries
{
    public static readonly SideEntry[] Account = [];

    /// <summary>What today brings. Whoever has nothing to say gives nothing.</summary>
    public static readonly Func<Today?>[] Today = [];
}
