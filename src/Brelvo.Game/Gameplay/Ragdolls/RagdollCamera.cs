using Brelvo.Engine.Drawing;
using Brelvo.Engine.Physics;

namespace Brelvo.Game.Gameplay;

/// <summary>Leaves the player's eyes and follows the falling body at a distance.</summary>
public sealed class RagdollCamera : Component
{
    const float Behind = 5, Above = 2, Speed = 3;

    public required Ragdoll Body { get; init; }

    Vector3 _back;

    protected override void OnEnable()
    {
        if (Camera.Main is not { } eyes) return;
        Object.Position = eyes.Object.Position;
        _back = -eyes.Object.Forward with { Y = 0 };
        Object.LookAt(Body.Middle);
    }

    protected override void OnLateUpdate()
    {
        var place = Body.Middle + _back * Behind + Vector3.UnitY * Above;
        Object.Position = Vector3.Lerp(Object.Position, place, 1 - MathF.Exp(-Speed * Clock.Delta));
        Object.LookAt(Body.Middle);
    }
}
