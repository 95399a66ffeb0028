using Brelvo.Engine.Time;

namespace Brelvo.Engine.Drawing;

/// <summary>
/// A ribbon of light along the way that its object has just come. It always shows its face; the shader gets x across (-1 to 1) and y from
/// the object (0) to the ribbon's end (1).
/// </summary>
public sealed class Trail : Renderer
{
    const int Places = 20;

    static readonly ushort[] Strip =
    [
        .. Enumerable.Range(0, Places - 1)
            .SelectMany(i => (int[])[i * 2, i * 2 + 1, i * 2 + 3, i * 2, i * 2 + 3, i * 2 + 2]).Select(i => (ushort)i),
    ];

    readonly Mesh _mesh = new(new Vertex[Places * 2], Strip);
    readonly Vector3[] _way = new Vector3[Places]; // the newest first, and that one moves along
    float _since;

    public required Material Material { get; set; }
    /// <summary>So long ago it was where the ribbon ends.</summary>
    public float Seconds { get; init; } = .5f;
    /// <summary>From the middle to one side at the object, and so much more for each metre to the eye: from afar it is never thinner than a pixel.</summary>
    public float HalfWidth { get; init; } = .05f;
    public float Widens { get; init; } = .002f;
    /// <summary>What moves further in a moment was put there and leaves no trail.</summary>
    public float MostStep { get; init; } = 12;

    protected override void OnEnable()
    {
        base.OnEnable();
        Array.Fill(_way, Object.Position);
    }

    protected override void OnLateUpdate()
    {
        var place = Object.Position;
        if (Vector3.Distance(place, _way[0]) > MostStep) Array.Fill(_way, place);
        _way[0] = place;
        _since += Clock.Delta;
        if (_since < Seconds / (Places - 2)) return;
        _since = 0;
        Array.Copy(_way, 0, _way, 1, Places - 1);
    }

    protected internal override void Show(in View view, DrawList list)
    {
        var (from, to) = (_way[0], _way[^1]);
        float half = Vector3.Distance(from, to) / 2, distance = Vector3.Distance((from + to) / 2, view.Eye);
        if (half < .1f || !view.Sees(new((from + to) / 2, half + HalfWidth + 2))) return;
        var side = Vector3.Zero;
        for (int i = 0; i < Places; i++)
        {
            var (place, away) = (_way[i], view.Eye - _way[i]);
            var across = Vector3.Cross(_way[Math.Max(i - 1, 0)] - _way[Math.Min(i + 1, Places - 1)], away);
            if (across.LengthSquared() > 1e-8f) side = Vector3.Normalize(across) * (HalfWidth * (1 - .8f * i / Places) + Widens * away.Length());
            for (int s = 0; s < 2; s++)
                _mesh.Vertices[i * 2 + s] = new()
                {
                    Position = place - from + side * (s * 2 - 1), Normal = Vector3.UnitY,
                    Uv = new(s * 2 - 1, (float)i / (Places - 1)), Color = Color.White,
                };
        }
        _mesh.Version++;
        list.Add(_mesh, _mesh.Parts[0], Material, Matrix4x4.CreateTranslation(from), distance - half);
    }
}
