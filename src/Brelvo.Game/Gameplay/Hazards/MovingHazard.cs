using Brelvo.Game.Level;
using Brelvo.Game.Level.Stages;

namespace Brelvo.Game.Gameplay.Hazards;

/// <summary>
/// A hazard on a path without end. Where it is depends on nothing but its own clock, its state in seconds, so that it can start over, stand
/// still, and go back to any moment.
/// </summary>
public abstract class MovingHazard : StageThing<float>
{
    /// <summary>How far it swings from where it stands, in its parent's axes, and the seconds there and back.</summary>
    public Vector3 Move { get; init; }
    public float Seconds { get; init; } = 3;
    /// <summary>Seconds for one turn around its z axis; 0 for none.</summary>
    public float Turn { get; init; }
    /// <summary>What warns of it, wherever the player looks.</summary>
    public string? Sound { get; init; }

    Vector3 _startPosition;
    Quaternion _startRotation;
    StageSound? _sound;

    /// <summary>It stands still now.</summary>
    protected virtual bool IsHeld => GameProcess.InstanceOrNone is { IsStopObstaclesBuffActive: true };

    protected override void OnAwake()
    {
        base.OnAwake();
        (_startPosition, _startRotation) = (Object.LocalPosition, Object.LocalRotation);
        if (Sound != null) _sound = Object.Add(new StageSound(Sound));
    }

    protected override void Show() => Stand(State);

    // It is touched where a physics step puts it, and drawn on the way there.
    protected override void OnFixedStep()
    {
        if (!IsHeld) State += Clock.FixedStep;
        Show();
    }

    protected override void OnUpdate()
    {
        _sound?["moving"] = IsHeld ? 0 : 1;
        if (Play.WatchedTime is { } time) Stand(time);
        else if (!IsHeld) Stand(State - (1 - Clock.BetweenSteps) * Clock.FixedStep);
    }

    void Stand(float time)
    {
        if (Move != Vector3.Zero) Object.LocalPosition = _startPosition + Move * ((1 - MathF.Cos(time / Seconds * MathF.Tau)) / 2);
        if (Turn != 0) Object.LocalRotation = _startRotation * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, time / Turn % 1 * MathF.Tau);
    }
}
