namespace Brelvo.Game.Level.Design;

/// <summary>Bends a ramp into shape and builds it from short straight ridges.</summary>
static class RampShape
{
    /// <summary>No joint bends by more degrees than this, so that nobody feels it.</summary>
    const float Kink = 2.5f;

    /// <summary>Length of the blunt front that carries nobody: whoever misses the ramp slides down there instead of hanging on.</summary>
    public const float Front = .4f;

    /// <summary>How much of the face a speed lane takes, from the ridge down.</summary>
    public const float LaneShare = .35f;

    const float LaneProud = .015f, FrontShare = .99f;

    public static Surface Lay(Vector3 start, float heading, Ramp ramp, Side high, float width)
    {
        int parts = Math.Max(ramp.Fast == null ? 1 : 8, (int)MathF.Ceiling((MathF.Abs(ramp.Turn) + MathF.Abs(ramp.Dip) * 2) / Kink));
        float[] headings = [.. Enumerable.Range(0, parts + 1).Select(i => heading + ramp.Turn * i / parts)];
        var line = Line(start, headings, ramp);
        var (sin, cos) = MathF.SinCos(ramp.Tilt * MathF.PI / 180);
        var section = new Vector2(2 * width * cos, width * sin);
        // The edge stands half a face beside the line.
        var axis = line.Select((p, i) => p + Compass.Right(headings[i]) * ((int)high * width * cos / 2)).ToArray();
        Vector3[] ridge = [.. axis.Select(p => p + Vector3.UnitY * (section.Y / 2))];
        var fast = ramp.Fast is [var from, var to] ? (int)MathF.Round(from * parts)..(int)MathF.Round(to * parts) : 0..0;
        return new Surface(line, ramp.Tilt, high, width, [.. Ridges(axis, section, fast)])
        {
            Ridge = ridge,
            FastRidge = fast.Equals(0..0) ? [] : ridge[fast.Start..(fast.End.Value + 1)],
        };
    }

    /// <summary>The middle of the ridden face: turning evenly, sinking by the drop and hanging down in between.</summary>
    static Vector3[] Line(Vector3 start, float[] headings, Ramp ramp)
    {
        int parts = headings.Length - 1;
        float sag = ramp.Length * MathF.Tan(ramp.Dip * MathF.PI / 180) / 4;
        var line = new Vector3[parts + 1];
        var level = line[0] = start;
        for (int i = 1; i <= parts; i++)
        {
            float t = (float)i / parts;
            level += Compass.Ahead((headings[i - 1] + headings[i]) / 2) * (ramp.Length / parts);
            line[i] = level - Vector3.UnitY * (ramp.Drop * t + sag * 4 * t * (1 - t));
        }
        return line;
    }

    static IEnumerable<Piece> Ridges(Vector3[] axis, Vector2 section, Range fast)
    {
        var front = axis[0] + Vector3.Normalize(axis[1] - axis[0]) * Front;
        yield return Between(PieceKind.RampFront, axis[0], front, section * FrontShare);

        int parts = axis.Length - 1;
        for (int i = 0; i < parts; i++)
        {
            var start = i == 0 ? front : axis[i];
            yield return Between(PieceKind.Ramp, start, axis[i + 1], section);
            if (i < fast.Start.Value || i >= fast.End.Value) continue;
            var up = Vector3.UnitY * (section.Y * (1 - LaneShare) / 2 + LaneProud); // a smaller ridge with the same edge
            yield return Between(PieceKind.SpeedLane, start + up, axis[i + 1] + up, section * LaneShare);
        }
    }

    static Piece Between(PieceKind kind, Vector3 a, Vector3 b, Vector2 section) =>
        new(kind, (a + b) / 2, Compass.Look(b - a), new(section, Vector3.Distance(a, b)));
}
