namespace Brelvo.Game.Hud.Results;

/// <summary>Above the tables of a race: where it was, in large letters what the player has reached, and in the corner what is left.</summary>
sealed class RaceHead : Layer
{
    /// <param name="beside">Stands small beside what was reached.</param>
    public RaceHead(float height, Label where, Label reached, Widget beside, Column corner)
    {
        (Place, Width, Height) = (Anchor.Top, Theme.Page.Columns(12), height);
        beside.Margin = new(0, 0, 0, Theme.Space.X2);
        (corner.Place, corner.Across) = (Anchor.BottomRight, Align.End);
        Children.Add(
        [
            new Column
            {
                Place = Anchor.BottomLeft,
                Children = { where, new Row { Gap = Theme.Space.X4, Across = Align.End, Children = { reached, beside } } },
            },
            corner,
        ]);
    }
}
