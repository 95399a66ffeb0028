/*
 * Builds a short course of ramps or pads with a camera, and dresses all its pieces in the pattern
 * and colour given to Show. The course is kept while the kind of platform stays the same, so
 * another pattern or colour only swaps materials. Disabling the component destroys it, and the
 * next Show builds a new one.
 */
using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Game.Cases;

/// <summary>Shows a pattern on a way of its own, far from everything. The way stands as long as this component runs.</summary>
/// <param name="eye">Makes the camera that looks along the way.</param>
public sealed class ViewPattern(Func<Component> eye) : Component
{
    /// <summary>No other camera sees that far.</summary>
    static readonly Vector3 Place = new(0, 0, -9000);

    SceneObject? _way;
    PlatformType _kind;

    public void Show(PlatformSkinInformation pattern, LevelColors color)
    {
        // OnDisable destroys the way but leaves the field set, so a way that is gone has to count
        // as none here.
        if (_way.OrNone() == null || _kind != pattern.PlatformType)
        {
            _way?.Destroy();
            _kind = pattern.PlatformType;
            Scenes.Current.Add(_way = _kind == PlatformType.Surf ? Ramps() : Pads());
        }
        // The pieces are built without a material and get it only here. The colour must not be
        // None, for which there is no variant.
        foreach (var piece in _way!.All<MeshRenderer>()) piece.Material = pattern.GetCachedVariant(color)!.CachedMaterial;
    }

    /// <summary>
    /// The way hangs in the scene and not under this component, so it has to be removed by hand.
    /// </summary>
    protected override void OnDisable() => _way?.Destroy();

    /// <summary>
    /// The two ramps bend apart: the right one drifts from x 3 to 15, the left one from -19 to -31.
    /// </summary>
    SceneObject Ramps() => Way(new(-5, 3.5f, -4), new(.18f, -.22f, 1),
    [
        (RampMesh.Build([new(default), new(new(0, -4, 40)), new(new(4, -6, 80)), new(new(12, -6, 130))], 14, 50, 1), new(3, 5, -10)),
        (RampMesh.Build([new(default), new(new(0, -4, 40)), new(new(-4, -6, 80)), new(new(-12, -6, 130))], 14, 50, 2), new(-19, 2, 6)),
    ]);

    /// <summary>
    /// The first pad is larger and lies at the origin; the others swing sideways, sink and recede.
    /// Pad 3, for example, lies at about (-3.7, -1.5, 45).
    /// </summary>
    SceneObject Pads() => Way(new(-.5f, 4.6f, -8.5f), new(.06f, -.42f, 1),
        Enumerable.Range(0, 8).Select(i => (PadMesh.Build(i == 0 ? 9 : 7, i == 0 ? 9 : 7, i + 1), new Vector3(MathF.Sin(i * 1.7f) * 4, -i * .5f, i * 15))));

    SceneObject Way(Vector3 from, Vector3 look, IEnumerable<(Mesh Mesh, Vector3 At)> pieces)
    {
        var way = new SceneObject("Pattern way")
        {
            LocalPosition = Place,
            Children = { new SceneObject("Eye") { LocalPosition = from, LocalRotation = SceneObject.Toward(Vector3.Normalize(look)), Components = { eye() } } },
        };
        foreach (var (mesh, at) in pieces) way.Add(new SceneObject("Piece") { LocalPosition = at, Components = { new MeshRenderer { Mesh = mesh } } });
        return way;
    }
}
