using Brelvo.Game.Gameplay.Secrets;
using Brelvo.Game.Level;
using Brelvo.Game.Player;
using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Game.Gameplay;

/// <summary>
/// A small machine that carries a secret. Each strike sends it on to its next stop; struck at the last one it runs home, past the
/// player, and whoever strikes it then has what it carries. Left alone for a while it goes home as well.
/// </summary>
public sealed class WaypointsMove : StageThing<WaypointsMove.Way>, ICollectable, ICause, IEffect
{
    /// <param name="Stop">Where it stands or is heading for.</param>
    /// <param name="From">Where it comes from, while it moves.</param>
    /// <param name="Alone">Seconds since the last strike.</param>
    public record struct Way(int Stop, Vector3? From, float Time, float Alone);

    /// <summary>Metres that it leaps over what lies between two stops.</summary>
    const float Leap = 12;

    static readonly Paint
        Bone = Paint.Object(new(0xD8, 0xDC, 0xE8), .6f, .3f), Steel = Paint.Object(new(0xAE, 0xB8, 0xC8), .8f, .85f),
        Brass = Paint.Object(BonusMesh.Gold, .9f, .9f), Eye = Paint.Object(BonusMesh.Blue, .5f, 0, 1);

    public required IReadOnlyList<Vector3> Waypoints { get; init; }
    /// <summary>Seconds from one stop to the next.</summary>
    public float MoveTime { get; init; } = 1;
    public float NoInteractionsBackFirstWaypointTime { get; init; } = 10;
    public required SecretReward Secret { get; init; }

    readonly GameEvent _onStruck = new();
    GameEvent ICause.Happened => _onStruck;

    protected override bool WillSave => false;

    public bool IsMoving => State.From != null;
    bool RunsHome => IsMoving && State.Stop == 0;

    public static SceneObject Build(IReadOnlyList<Vector3> stops, float seconds, string secret)
    {
        var load = SecretTemplates.Build(secret);
        load.LocalPosition = new(0, 2.2f, 0);
        load.LocalScale = new(.6f);
        load.Tag = ""; // it is taken through its carrier
        return new("Robot")
        {
            Tag = CollectTrigger.HitTriggerTag,
            Components =
            {
                new BoxCollider { Size = new(4), IsTrigger = true },
                new WaypointsMove { Waypoints = stops, MoveTime = seconds, Secret = load.Get<SecretReward>()! },
            },
            Children = { StageThings.Thing("Robot", Body, 0), StageThings.Halo(BonusMesh.Gold, 3), load },
        };
    }

    static void Body(MeshBuilder m) => m.Within(Matrix4x4.CreateScale(1.5f), a =>
    {
        a.Box(Vector3.Zero, new(1.2f, .9f, 1), .2f, Bone, Steel);
        a.Box(new(0, .1f, -.5f), new(.6f, .25f, .1f), .05f, Eye);
        a.Box(new(0, .65f, 0), new(.9f, .2f, .9f), .08f, Brass);
        HoopMesh.Flat(a, 1.1f, -.6f, Eye);
    });

    protected override void OnStart()
    {
        base.OnStart();
        Listen(GameEventsManager.OnSecretCollected, _ => UpdateState());
        UpdateState();
    }

    /// <summary>With nothing left to carry it goes away, unless the player wants to see what he has found.</summary>
    void UpdateState()
    {
        if (!Secret.IsRewardCollected || SaveSettingsValues.SHOW_COLLECTED_SECRETS) return;
        Reset();
        Object.SetActive(false);
    }

    public void Do(Deed deed) => MoveAnotherWaypoint();

    public void MoveAnotherWaypoint()
    {
        if (IsMoving) return;
        State = new((State.Stop + 1) % Waypoints.Count, Waypoints[State.Stop], 0, 0);
        Sounds.Play("Robo go away");
    }

    protected override void Show() => Object.LocalPosition = State.From ?? Waypoints[State.Stop];

    protected override void OnFixedStep()
    {
        if (!Play.IsOn) return;
        State.Alone += Clock.FixedStep;
        if (State.From is { } from) Glide(from);
        else if (State.Stop != 0 && State.Alone > NoInteractionsBackFirstWaypointTime) Reset();
    }

    void Glide(Vector3 from)
    {
        State.Time += Clock.FixedStep;
        float share = MathF.Min(State.Time / MoveTime, 1);
        Object.LocalPosition = Vector3.Lerp(from, Waypoints[State.Stop], share) + new Vector3(0, (RunsHome ? 0 : Leap) * 4 * share * (1 - share), 0);
        if (share >= 1) State.From = null;
    }

    public bool Collect(SceneObject fromTransform)
    {
        if (RunsHome) return Secret.Collect(fromTransform);
        if (IsMoving) return false;
        MoveAnotherWaypoint();
        _onStruck.Raise();
        return !RunsHome; // then it stays within reach of the knife
    }

    public bool IsCollected => Secret.IsCollected;
    public bool CanCollected => !IsMoving || RunsHome;
    public float GetMaxCollectDistance() => ICollectable.FromAnywhere;
    public SceneObject? GetGameObject() => Object.OrNone();
    public Collider? GetPhysicalBoundsCollider() => null;
    public void Disable() => Object.SetActive(false);
    void ICollectable.Destroy() => Disable();
}
