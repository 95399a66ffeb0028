/*
 * Throws small meshes out of one point and lets them fall, spin and shrink until the object
 * destroys itself. Of draws a speed and a spin for each piece, and Show works out its place from
 * these and the elapsed time, so nothing adds up from frame to frame. A piece has the same index
 * in _throws and in Pieces.Places.
 */
using Brelvo.Game.World;

namespace Brelvo.Game.Gameplay.MoneyCases;

/// <summary>What flies out of a case when it is hit.</summary>
public sealed class PieceBurst : Component
{
    const float Seconds = .9f, Gravity = 14;

    /// <summary>
    /// Metals, Counts and _coins are indexed by the number of the MoneyCaseType, so their order
    /// must follow the enum and a new type needs an entry in each.
    /// </summary>
    static readonly Paint[] Metals =
    [
        Paint.Object(new(0xAE, 0xB8, 0xC8), .8f, .9f),
        Paint.Object(new(0x9F, 0xD0, 0xFF), .8f, .9f),
        Paint.Object(new(0xFF, 0xC4, 0x5A), .8f, .9f, .06f),
    ];
    static readonly int[] Counts = [10, 16, 30];
    static Mesh?[] _coins = new Mesh?[3];

    public required InstancedRenderer Pieces { get; init; }

    readonly List<(Vector3 Speed, Vector3 Spin)> _throws = [];
    float _time;

    /// <summary>
    /// Each type's coin mesh is built at its first burst and then shared by later ones.
    /// </summary>
    public static SceneObject Coins(Vector3 place, MoneyCaseType type) => Of(_coins[(int)type] ??= Coin(Metals[(int)type]), Counts[(int)type], place);

    public static SceneObject Of(Mesh piece, int count, Vector3 place)
    {
        var pieces = new InstancedRenderer { Mesh = piece, Material = StageMaterials.Thing };
        var burst = new PieceBurst { Pieces = pieces };
        for (int i = 0; i < count; i++)
        {
            var (s, c) = MathF.SinCos(i * 2.4f); // turned by the golden angle, so that no two fly side by side
            var speed = new Vector3(s * Chance.Range(1.5f, 4f), Chance.Range(3f, 7f), c * Chance.Range(1.5f, 4f));
            burst._throws.Add((speed, new(Chance.Range(-9f, 9f), Chance.Range(-9f, 9f), 0)));
            // Only reserves the slot; Show overwrites it by index.
            pieces.Places.Add(default);
        }
        return new("Burst") { LocalPosition = place, Components = { pieces, burst } };
    }

    protected override void OnEnable() => Show();

    protected override void OnUpdate()
    {
        _time += Clock.Delta;
        if (_time >= Seconds) Object.Destroy();
        else Show();
    }

    void Show()
    {
        // Full size until a quarter of a second is left, then down to nothing: at .8 s it is .1 *
        // 4 = .4.
        float size = MathF.Min(1, (Seconds - _time) * 4);
        var middle = Object.Position;
        for (int i = 0; i < _throws.Count; i++)
        {
            var (speed, spin) = _throws[i];
            var at = middle + speed * _time - new Vector3(0, Gravity * _time * _time / 2, 0);
            Pieces.Places[i] =
                Matrix4x4.CreateScale(size) * Matrix4x4.CreateFromYawPitchRoll(spin.X * _time, spin.Y * _time, 0) * Matrix4x4.CreateTranslation(at);
        }
    }

    static Mesh Coin(Paint metal) => MeshBuilder.Build(mesh =>
    {
        Vector3[] Ring(float y) =>
        [
            .. Enumerable.Range(0, 8).Select(k =>
            {
                var (s, c) = MathF.SinCos(k * MathF.Tau / 8);
                return new Vector3(c * .11f, y, -s * .11f);
            }),
        ];
        Vector3[] low = Ring(-.015f), high = Ring(.015f);
        mesh.Loft([low, high], [metal], false);
        mesh.Face(metal, false, high);
        // Reversed, so that the lower face looks down.
        mesh.Face(metal, false, [.. low.Reverse()]);
    });
}
