/*
 * Turns a stage's design into a plan of surfaces, things, spawn and gate. Plan creates a fresh
 * planner for each walk, and Walk hands the segments to Lay in order. _point, _heading and _high
 * carry the position from one piece to the next, so the order of segments decides the shape.
 * Shortcuts and the paths of things look ahead along the road and are therefore worked out once it
 * is complete.
 */
namespace Brelvo.Game.Level.Design;

/// <summary>Walks along a stage's course and lays one piece after the other.</summary>
public sealed partial class CoursePlanner
{
    /// <summary>The lowest surface of every stage lies here: high enough to fall past, low enough to be lost soon.</summary>
    public const float Lowest = -35;

    /// <summary>So far from its start a stage can reach. Farther out places are no longer exact, and it would take ages to build.</summary>
    const float Farthest = 20_000;

    readonly StageDesign _stage;
    readonly StagePlan _plan = new();
    /// <summary>
    /// After is the number of road pieces laid before the fork, and so the index of the first
    /// skipped one.
    /// </summary>
    readonly List<(Shortcut Way, int After)> _shortcuts = [];
    /// <summary>The surface of each thing, and its place in the road; -1 on a shortcut.</summary>
    readonly List<(Surface On, int Road)> _standing = [];
    /// <summary>
    /// The end of the last ramp, deck or wall. After pads it is the last pad's middle without its
    /// weave.
    /// </summary>
    Vector3 _point;
    float _heading;
    /// <summary>
    /// The side of the latest ramp. LayRamp turns it over first, so a first ramp that names no side
    /// gets the right one.
    /// </summary>
    Side _high = Side.Left;

    CoursePlanner(StageDesign stage, float height)
    {
        (_stage, _point) = (stage, new(0, height, 0));
        if (!stage.Mirror) return;
        _stage = stage with { Course = [.. stage.Course.Select(Mirrored)] };
        // Ramps that name no side alternate from here, so the start has to be turned over as well.
        _high = Side.Right;
    }

    /// <summary>Left for right. Across a ramp things are placed by its ridge, so only those on floors change sides.</summary>
    static Segment Mirrored(Segment s)
    {
        bool floor = s is Pads or Deck;
        s = s with { Aside = -s.Aside, Veer = -s.Veer, On = [.. s.On.Select(t => t with { Aside = -t.Aside, Across = floor ? -t.Across : t.Across })] };
        return s switch
        {
            Ramp r => r with { Turn = -r.Turn, High = r.High is { } high ? (Side)(-(int)high) : null },
            Pads p => p with { Turn = -p.Turn, Weave = -p.Weave, Twin = -p.Twin },
            Wall w => w with { High = (Side)(-(int)w.High) },
            Shortcut c => c with { High = (Side)(-(int)c.High) },
            _ => s,
        };
    }

    /// <summary>Plans the modes of one stage. All of them start at the same height.</summary>
    public static StagePlan[] Plan(params StageDesign[] modes)
    {
        // A trial walk from height 0 finds the lowest point of all modes. If that is -120, the
        // real walks start at 85 and the lowest point comes to lie at -35.
        float lowest = modes.Min(m => new CoursePlanner(m, 0).Walk().Surfaces.Min(s => s.Line.Min(p => p.Y)));
        return [.. modes.Select(m => new CoursePlanner(m, Lowest - lowest).Walk())];
    }

    StagePlan Walk()
    {
        foreach (var segment in _stage.Course) Lay(segment);
        // Stages that end on a net of islands need no portal; their last way is closed without a
        // destination.
        if (_island != null) EndWay(null);
        else if (_plan.Gate.What == null) throw _stage.Fault($"\"{_stage.Name}\" has no portal");
        foreach (var (way, after) in _shortcuts) LayShortcut(way, after);
        LayPaths();
        // There is a first piece by now, since an island or a gate can only come about after
        // something was laid.
        var start = _plan.Road[0];
        var (spawn, heading) = start.At(0, start.IsRamp ? .3f : 0, 1.2f);
        (_plan.Spawn, _plan.SpawnHeading) = (spawn + Compass.Ahead(heading) * 3, heading);
        return _plan;
    }

    void Lay(Segment segment)
    {
        // From this index on, the road holds what this segment lays.
        int before = _plan.Road.Count;
        switch (segment)
        {
            case Ramp r: for (int i = 0; i < r.Times; i++) Add(r, LayRamp(r)); break;
            case Pads p:
                for (int i = 0; i < p.Count; i++) Add(p, LayPad(p, i));
                if (p.Twin != 0) AddTwins(p, before);
                break;
            case Deck d: Add(d, LayDeck(d)); break;
            case Wall w: Add(w, LayWall(w)); break;
            case Island i: LayIsland(i); break;
            // A From, Shortcut or Portal adds nothing to the road here, so it returns before the
            // checks below. Without a piece to refer to, their guards fail and they end in the
            // default case.
            case From f when before > 0: Leave(f); return;
            case To t when _island != null: LayTo(t); break;
            case Shortcut s when before > 0: _shortcuts.Add((s, before)); return;
            case Portal p when before > 0: LayGate(p); return;
            default: throw segment.Fault("the course starts with something to stand on");
        }
        // Only a To may lay nothing: without pads and width it merely moves on to the other
        // island. Ramps with Times 0 end here.
        if (_plan.Road.Count == before && segment is not To) throw segment.Fault("this lays nothing");
        if (segment.With != null)
            for (int i = before; i < _plan.Road.Count; i++) _plan.Road[i] = _plan.Road[i] with { With = segment.With };
        // Things stand on the segment's last piece, the third of three ramps. With is set before,
        // because it replaces the surfaces in the road and things must refer to the final ones.
        foreach (var thing in segment.On) Place(thing, _plan.Road[^1]);
    }

    void Add(Segment segment, Surface surface)
    {
        // Written as a negation so that a position that is not a number is refused too.
        if (!(surface.Line[^1].Length() <= Farthest)) throw segment.Fault($"this ends more than {Farthest} metres from the stage's start");
        _plan.Road.Add(surface);
    }

    /// <summary>Crosses the air before a piece. The first piece starts where the stage starts.</summary>
    void Approach(Segment s, float gap)
    {
        // This happens for each piece, the first of the stage included: three ramps with a Veer of
        // 10 turn the course by 30 degrees.
        _heading += s.Veer;
        if (_plan.Road.Count > 0) _point += Compass.Ahead(_heading) * gap + Compass.Right(_heading) * s.Aside - Vector3.UnitY * (s.Fall ?? _stage.Fall);
    }

    Surface LayRamp(Ramp r)
    {
        if (r.Length < 10) throw r.Fault("a ramp is at least 10 metres long");
        Approach(r, r.Gap ?? _stage.Gap);
        // The side is kept even if the ramp names it, so the next one without a side lies
        // opposite.
        _high = r.High ?? (Side)(-(int)_high);
        var surface = RampShape.Lay(_point, _heading, r, _high, r.Width ?? _stage.Width);
        (_point, _heading) = (surface.Line[^1], _heading + r.Turn);
        return surface;
    }

    Surface LayPad(Pads p, int i)
    {
        _heading += p.Turn;
        // Gaps between pads count from middle to middle. With Every 20 and Grow 2 they are 20, 22,
        // 24 and so on.
        Approach(p, p.Every + p.Grow * i);
        // Even pads go left and odd ones right. The weave stays out of _point, or it would add up
        // from pad to pad.
        var middle = _point + Compass.Right(_heading) * (p.Weave * (i % 2 * 2 - 1));
        return Floor(
            p.Kind switch { PadKind.Mega => PieceKind.MegaPad, PadKind.Boost => PieceKind.BoostPad, _ => PieceKind.Pad },
            middle, p.Size ?? _stage.Size, p.Force);
    }

    void AddTwins(Pads p, int first)
    {
        if (p.Seconds <= 0) throw p.Fault("rows that take turns need seconds");
        // The index of the first pad tells the rows of different segments apart.
        for (int i = first; i < _plan.Road.Count; i++) _plan.Road[i] = _plan.Road[i] with { Row = $"First row at {first}" };
        _plan.SideRoads.Add(new SideRoad(
            first, p.Count,
            [.. _plan.Road[first..].Select(pad => Twin(pad, p) with { Row = $"Second row at {first}" })])
        { Seconds = p.Seconds });
    }

    static Surface Twin(Surface pad, Pads p)
    {
        // Each pad is shifted across its own direction, so the second row follows the bends of the
        // first.
        var aside = Compass.Right(Compass.Of(pad.Line[1] - pad.Line[0])) * p.Twin;
        return pad with
        {
            Line = [.. pad.Line.Select(point => point + aside)],
            Pieces = [.. pad.Pieces.Select(piece => piece with { Position = piece.Position + aside })],
        };
    }

    Surface LayDeck(Deck d)
    {
        Approach(d, d.Gap ?? _stage.Gap);
        var floor = Floor(PieceKind.Deck, _point + Compass.Ahead(_heading) * (d.Length / 2), [d.Width, d.Length]);
        _point = floor.Line[1];
        return floor;
    }

    /// <summary>
    /// Takes the middle of the upper face. The box is one metre thick and so has its centre half a
    /// metre below. The current heading gives the direction, so it must be set before.
    /// </summary>
    Surface Floor(PieceKind kind, Vector3 top, float[] size, float force = 0)
    {
        var half = Compass.Ahead(_heading) * (size[1] / 2);
        return new Surface(
            [top - half, top + half], 0, Side.Right, size[0],
            [new(kind, top - Vector3.UnitY / 2, Compass.Look(half), new(size[0], 1, size[1]), force)]);
    }

    Surface LayWall(Wall w)
    {
        Approach(w, w.Gap ?? _stage.Gap);
        var ahead = Compass.Ahead(_heading);
        var (start, end) = (_point, _point + ahead * w.Length);
        var turn = Compass.Look(ahead, (int)w.High * (90 - w.Lean));
        // Half the wall's thickness, square to its face. Taking it off puts the face, not the
        // box's centre, on the line.
        var inside = Vector3.Transform(Vector3.UnitY, turn) / 2;
        var front = start + ahead * RampShape.Front;
        _point = end;
        return new Surface([start, end], 90 - w.Lean, w.High, w.Height,
        [
            new(PieceKind.WallFront, (start + front) / 2 - inside, turn, new(w.Height, .98f, RampShape.Front)),
            new(PieceKind.Wall, (front + end) / 2 - inside, turn, new(w.Height, 1, w.Length - RampShape.Front)),
        ]);
    }

    /// <summary>A straight line from the surface before the fork to the one behind the skipped ones, cut into equal pieces.</summary>
    void LayShortcut(Shortcut way, int after)
    {
        // With 3 pieces before the fork and Skips 2, it runs from the end of piece 2 past 3 and 4
        // to the start of piece 5, which must exist.
        if (after + way.Skips >= _plan.Road.Count) throw way.Fault("the shortcut skips more than there is");
        float gap = way.Gap ?? 55, fall = way.Fall ?? _stage.Fall;
        Vector3 from = _plan.Road[after - 1].Line[^1] - Vector3.UnitY * fall, to = _plan.Road[after + way.Skips].Line[0] + Vector3.UnitY * fall;
        var ahead = Vector3.Normalize(to - from);
        // Floor reads the heading for the pads. The course is finished, so it may be overwritten.
        _heading = Compass.Of(ahead);
        from += Compass.Right(_heading) * way.Aside;

        // There is a gap before, between and after the ramps: 400 metres with two ramps and gaps
        // of 55 leave 117.5 for each. Max avoids a division by zero when there are only pads.
        float length = (Vector3.Distance(from, to) - gap * (way.Ramps + 1)) / Math.Max(way.Ramps, 1);
        if (way.Ramps > 0 && length < 10) throw way.Fault("no room for the shortcut's ramps");
        // Splits the slanting length into its level and its falling part: 100 metres with ahead.Y
        // at -0.6 give Length 80 and Drop 60.
        var ramp = new Ramp { Length = length * MathF.Sqrt(1 - ahead.Y * ahead.Y), Drop = -ahead.Y * length, Dip = way.Dip, Tilt = way.Tilt, Fast = way.Fast };
        Surface[] surfaces = [
            .. Enumerable.Range(0, way.Ramps).Select(i => RampShape.Lay(from + ahead * (gap + (length + gap) * i), _heading, ramp, way.High, way.Width)),
            .. Enumerable.Range(1, way.Pads).Select(i => Floor(PieceKind.Pad, Vector3.Lerp(from, to, i / (way.Pads + 1f)), _stage.Size))];
        if (surfaces.Length == 0) throw way.Fault("a shortcut has ramps or pads");
        foreach (var thing in way.On) Place(thing, surfaces[surfaces.Length / 2]);
        _plan.SideRoads.Add(new SideRoad(after, way.Skips, surfaces));
    }

    void LayGate(Portal gate)
    {
        var last = _plan.Road[^1];
        var (point, heading) = last.At(1);
        // The gate stands 3 metres back from the end. Off a ramp its height follows its size: 6
        // gives 2 metres.
        _plan.Gate = new(gate, point - Compass.Ahead(heading) * 3 + Vector3.UnitY * (last.IsRamp ? 2 : gate.Size / 2 - 1), heading);
    }

    void Place(Thing thing, Surface on)
    {
        var (point, heading) = on.At(thing.At, thing.Across, thing.Up);
        var aside = Compass.Right(heading) * thing.Aside;
        // _standing and the plan's things must grow together, because LayPaths matches them by
        // index.
        _standing.Add((on, _plan.Road.IndexOf(on)));
        _plan.Things.Add(new(thing, point + aside, heading, thing.Other(on) + aside));
    }

    /// <summary>Some follow the course, so it has to be there.</summary>
    void LayPaths()
    {
        for (int i = 0; i < _standing.Count; i++)
        {
            var (thing, (on, road)) = (_plan.Things[i], _standing[i]);
            var aside = Compass.Right(thing.Heading) * thing.What.Aside;
            // The path gets the road from the thing's own surface onwards, and nothing on a
            // shortcut. Each place is moved aside as the thing itself was.
            _plan.Things[i] = thing with { Path = [.. thing.What.Path(on, road < 0 ? [] : _plan.Road[road..]).Select(place => place + aside)] };
        }
    }
}
