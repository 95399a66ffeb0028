namespace Brelvo.Game.World;

/// <summary>Turns its object evenly for ever, to be looked at. What can be touched is moved by the physics instead.</summary>
public sealed class Turning : Component
{
    /// <summary>The axis, as long as the radians per second.</summary>
    public Vector3 Speed { get; set; }

    protected override void OnUpdate()
    {
        float angle = Speed.Length() * Clock.Delta;
        if (angle > 0) Object.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.Normalize(Speed), angle);
    }
}
