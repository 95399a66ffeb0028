/*
 * Paints the plan of a stage into a texture, seen from above and turned so that the way runs to
 * the right. The constructor does all the drawing: it finds the heading, the corner and the scale,
 * fills the ground, then paints surfaces, things and the gate, where later paint covers earlier.
 * Find uses the same three values, so a place looked up afterwards falls on the matching pixel.
 */
using Brelvo.Game.Gameplay;
using Brelvo.Game.Gameplay.Curtains;
using Brelvo.Game.Gameplay.Ghosts;
using Brelvo.Game.Gameplay.Hazards;
using Brelvo.Game.Gameplay.HitBonuses;
using Brelvo.Game.Gameplay.MoneyCases;
using Brelvo.Game.Gameplay.Secrets;
using Brelvo.Game.Gameplay.Turrets;
using Brelvo.Game.Level.Design;

namespace Brelvo.Rooms.Stages;

/// <summary>A stage from above, its way from left to right: ramps with the ridden face bright, floors, cases, hazards and the gate.</summary>
sealed class StageMap
{
    /// <summary>
    /// Pixels left free on each side; they also give room to dots at the edge, the largest of which
    /// has a radius of 8.
    /// </summary>
    const int Border = 14;
    static readonly Color Ground = new(13, 17, 27, 200), Danger = new(240, 232, 216), Metal = new(255, 196, 90);

    readonly float _scale;
    readonly Vector2 _ahead, _corner;

    public Texture Picture { get; }

    /// <summary>
    /// The plan needs a road and at least one surface piece, or there are no corners to measure.
    /// Width is kept, while Height is only a limit: a stage of 306 by 20 units gets the scale 2,
    /// the smaller of 612 / 306 and 142 / 20, and a picture 68 pixels high.
    /// </summary>
    public StageMap(StagePlan plan, Color color, int Width = 640, int Height = 170)
    {
        Vector3 start = plan.Road[0].Line[0], end = plan.Road[^1].Line[^1];
        // The small addition keeps the length above zero when start and end share one place on the
        // plan; the heading is then along Z.
        _ahead = Vector2.Normalize(new Vector2(end.X - start.X, end.Z - start.Z) + new Vector2(0, 1e-3f));
        var corners = plan.Surfaces.SelectMany(s => s.Pieces).SelectMany(p => p.Corners()).Select(Turn).ToList();
        _corner = corners.Aggregate(Vector2.Min);
        var size = corners.Aggregate(Vector2.Max) - _corner;
        _scale = MathF.Min((Width - 2 * Border) / size.X, (Height - 2 * Border) / size.Y);
        Picture = new(Width, (int)(size.Y * _scale) + 2 * Border);
        Picture.Pixels = new byte[Picture.Width * Picture.Height * 4];
        for (int i = 0; i < Picture.Pixels.Length / 4; i++) Put(i, Ground);

        foreach (var surface in plan.Surfaces)
            foreach (var piece in surface.Pieces)
            {
                var c = piece.Corners();
                // The corners are numbered by the kind of piece: a flat one is a single patch, a
                // ridge is two patches that share the edge from 2 to 5.
                if (!piece.IsRidge) { Fill(color, c[0], c[1], c[5], c[4]); continue; }
                bool isHighLeft = surface.High == Side.Left; // the ridden face lies on the other side of the ridge
                Fill(isHighLeft ? Dark(color) : color, c[0], c[2], c[5], c[3]);
                Fill(isHighLeft ? color : Dark(color), c[2], c[1], c[4], c[5]);
            }
        // The first match wins. Strikes of other kinds than the two named reach the last branch
        // and get its blue dot; triggers and scenery get none.
        foreach (var thing in plan.Things)
            if (thing.What is ObstacleDesign) Dot(thing.Position, 5, Danger);
            else if (thing.What is CaseDesign) Dot(thing.Position, 3, Metal);
            else if (thing.What is StrikeDesign { Kind: StrikeKind.Bomb or StrikeKind.Drain } or TurretDesign or WalkerDesign)
                Dot(thing.Position, 4, new(255, 90, 70));
            else if (thing.What is CurtainDesign) Dot(thing.Position, 6, new(180, 110, 255));
            else if (thing.What is SecretDesign) Dot(thing.Position, 5, new(120, 255, 150));
            else if (thing.What is BreakableDesign) Dot(thing.Position, 3, new(150, 230, 255));
            else if (thing.What is not (TriggerDesign or Scenery)) Dot(thing.Position, 4, new(120, 190, 255));
        // The smaller dot over the larger leaves a white ring, 3 pixels wide; drawn last, it lies
        // on top.
        Dot(plan.Gate.Position, 8, Color.White);
        Dot(plan.Gate.Position, 5, Ground);
    }

    /// <summary>Where a place of the stage lies on the map, in its pixels.</summary>
    public Vector2 Find(Vector3 place) => (Turn(place) - _corner) * _scale + new Vector2(Border);

    // The way goes to the right; what lies to its left is above.
    Vector2 Turn(Vector3 p) => new(p.X * _ahead.X + p.Z * _ahead.Y, p.X * _ahead.Y - p.Z * _ahead.X);

    static Color Dark(Color c) => new((byte)(c.R / 3), (byte)(c.G / 3), (byte)(c.B / 3));

    void Dot(Vector3 place, int radius, Color color)
    {
        var middle = Find(place);
        for (int y = -radius; y <= radius; y++)
            for (int x = -radius; x <= radius; x++)
                if (x * x + y * y <= radius * radius) Put((int)middle.X + x, (int)middle.Y + y, color);
    }

    /// <summary>A convex patch, whichever way round its corners are listed.</summary>
    void Fill(Color color, params ReadOnlySpan<Vector3> corners)
    {
        // Find needs heading, corner and scale, so they must be set before the first patch.
        Span<Vector2> p = stackalloc Vector2[corners.Length];
        for (int i = 0; i < p.Length; i++) p[i] = Find(corners[i]);
        Vector2 low = p[0], high = p[0];
        foreach (var corner in p) (low, high) = (Vector2.Min(low, corner), Vector2.Max(high, corner));
        for (int y = (int)low.Y; y <= high.Y; y++)
            for (int x = (int)low.X; x <= high.X; x++)
            {
                int sides = 0;
                for (int i = 0; i < p.Length; i++)
                {
                    Vector2 a = p[i], side = p[(i + 1) % p.Length] - a, to = new Vector2(x + .5f, y + .5f) - a;
                    // The cross product tells on which side of an edge the pixel's centre lies.
                    // Inside a convex patch the sides all agree, so four corners add up to 4 or -4
                    // depending on the direction of the list; outside, the signs cancel in part.
                    sides += side.X * to.Y - side.Y * to.X > 0 ? 1 : -1;
                }
                if (Math.Abs(sides) == p.Length) Put(x, y, color);
            }
    }

    /// <summary>
    /// Cuts off what lies outside; without the test of x, a dot over the right edge would go on at
    /// the left of the next row.
    /// </summary>
    void Put(int x, int y, Color color)
    {
        if (x >= 0 && x < Picture.Width && y >= 0 && y < Picture.Height) Put(y * Picture.Width + x, color);
    }

    /// <summary>
    /// Overwrites the four bytes without blending, so the alpha of the last colour stays; the index
    /// is not tested here.
    /// </summary>
    void Put(int pixel, Color c) =>
        (Picture.Pixels![pixel * 4], Picture.Pixels[pixel * 4 + 1], Picture.Pixels[pixel * 4 + 2], Picture.Pixels[pixel * 4 + 3]) =
            (c.R, c.G, c.B, c.A);
}
