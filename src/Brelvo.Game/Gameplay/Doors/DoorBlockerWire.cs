using Brelvo.Game.Gameplay.HitBonuses;
using Brelvo.Game.Level;
using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Game.Gameplay.Doors;

/// <summary>A piece of a power line. Its generator lights it: a spark runs to the end, the wire is burnt, and the next piece catches fire.</summary>
public sealed class DoorBlockerWire : StageThing<DoorBlockerWire.Fire>
{
    /// <param name="Spark">Seconds for which it has been under way.</param>
    public record struct Fire(bool IsSparking, float Spark, bool IsBurnt);

    /// <summary>Seconds from one end to the other.</summary>
    const float Delay = .5f;

    readonly SceneObject _intact, _burnt, _spark;
    readonly Vector3[] _line;

    public required PowerGenerator PowerGenerator { get; init; }
    public DoorBlockerWire? NextWire { get; init; }

    /// <param name="line">Where it hangs, from its generator on.</param>
    public DoorBlockerWire(Vector3[] line)
    {
        _line = line;
        _intact = Skin("Live", WireMesh.Build(line, isLive: true));
        _burnt = Skin("Burnt", WireMesh.Build(line, isLive: false));
        _spark = new("Spark")
        {
            ActiveSelf = false,
            Children = { StageThings.Halo(BonusMesh.Blue, 5), StageThings.Halo(Engine.Drawing.Color.White, 2) },
        };
    }

    static SceneObject Skin(string name, Mesh mesh) => new(name) { Components = { new MeshRenderer { Mesh = mesh, Material = StageMaterials.Thing } } };

    public bool IsBurnt => State.IsBurnt;

    protected override void OnAwake()
    {
        base.OnAwake();
        Object.Children.Add([_intact, _burnt, _spark]);
        Listen(PowerGenerator.OnCollected, Light);
    }

    /// <summary>Its generator was struck, or the piece before it has burnt down.</summary>
    void Light()
    {
        if (State.IsSparking || State.IsBurnt) return;
        State.IsSparking = true;
        Show();
        if (!PowerGenerator.IsCollected) PowerGenerator.Collect(PowerGenerator.Object);
    }

    protected override void Show()
    {
        _intact.SetActive(!State.IsBurnt);
        _burnt.SetActive(State.IsBurnt);
        _spark.SetActive(State.IsSparking);
        _spark.LocalPosition = _line[0];
    }

    protected override void OnUpdate()
    {
        if (!State.IsSparking || !Play.IsOn) return;
        State.Spark += Clock.Delta;
        if (State.Spark >= Delay) { Burn(); return; }
        float at = State.Spark / Delay * (_line.Length - 1);
        _spark.LocalPosition = Vector3.Lerp(_line[(int)at], _line[(int)at + 1], at % 1);
    }

    void Burn()
    {
        State = new(false, 0, true);
        Show();
        Sounds.PlayAt("Laser explosion 2", _spark.Position);
        Burst.At(Object.ToWorld(_line[^1]), "Strike", BonusMesh.Blue);
        NextWire?.Light();
    }
}
