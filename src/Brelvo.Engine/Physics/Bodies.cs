using Jitter2;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Brelvo.Engine.Physics;

/// <summary>
/// The world in which loose bodies fall. It exists only while there are any, and knows of the colliders only those near
/// a body, so a stage costs nothing as long as nobody fell in it.
/// </summary>
static class Bodies
{
    /// <summary>Solids this near to a body are put into its world.</summary>
    const float Around = 12;

    static World? _world;
    static Dictionary<Collider, (RigidBody Body, int Version)> _ground = [];
    static List<Ragdoll> _ragdolls = [];

    public static void Add(Ragdoll ragdoll)
    {
        _world ??= new World { Gravity = new(0, -20, 0), SubstepCount = 2, BroadPhaseFilter = new OneFigure() };
        _ragdolls.Add(ragdoll);
        ragdoll.Build(_world);
    }

    public static void Remove(Ragdoll ragdoll)
    {
        ragdoll.Clear(_world!);
        _ragdolls.Remove(ragdoll);
        if (_ragdolls.Count > 0) return;
        _world!.Dispose();
        _world = null;
        _ground.Clear();
    }

    public static void Step(float seconds)
    {
        if (_world == null) return;
        foreach (var (collider, (body, version)) in _ground)
            if (collider.Place < 0 || collider.IsStale || collider.Solid.Version != version)
            {
                _world.Remove(body);
                _ground.Remove(collider);
            }
        foreach (var ragdoll in _ragdolls)
        {
            ragdoll.Remember();
            LayGround(ragdoll.Middle);
        }
        _world.Step(seconds, false);
    }

    public static void Draw(float betweenSteps)
    {
        foreach (var ragdoll in _ragdolls) ragdoll.Draw(betweenSteps);
    }

    static void LayGround(Vector3 around)
    {
        foreach (int i in Space.Near(around, default, new(Around)))
        {
            var collider = Space.At(i);
            if (collider.IsTrigger || collider.Motor != null || _ground.ContainsKey(collider)) continue;
            var (solid, body) = (collider.Solid, _world!.CreateRigidBody());
            body.Position = solid.Centre;
            body.MotionType = MotionType.Static;
            for (int face = 0; face < (solid.IsShell ? solid.Faces.Length : 1); face++)
                body.AddShape(new Still(solid.IsShell ? solid.Part(face, solid.Centre) : new Hull(solid, solid.Centre)), MassInertiaUpdateMode.Preserve);
            _ground[collider] = (body, solid.Version);
        }
    }

    /// <summary>A collider as the world of loose bodies sees it.</summary>
    sealed class Still(Hull hull) : RigidBodyShape
    {
        public override void SupportMap(in JVector direction, out JVector result) => hull.SupportMap(direction, out result);
        public override void GetCenter(out JVector point) => hull.GetCenter(out point);
    }

    /// <summary>The limbs of one figure lie in each other at the joints and must not push themselves apart.</summary>
    sealed class OneFigure : IBroadPhaseFilter
    {
        public bool Filter(IDynamicTreeProxy a, IDynamicTreeProxy b) =>
            a is not RigidBodyShape { RigidBody.Tag: { } figure } || b is not RigidBodyShape { RigidBody.Tag: { } other } || figure != other;
    }
}
