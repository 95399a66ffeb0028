/*
 * Copies the camera's whole target rotation, pitch included, to the listed parts at each
 * horizontal-turn event, ignoring the distance sent; it starts with Initialize.
 */
namespace Brelvo.Game.Player.Look;

/// <summary>Turns parts of the player's body with his view.</summary>
public sealed class PlayerRotation : Component
{
    public List<SceneObject> _rotationWithCameraTransforms { get; init; } = [];

    public void Initialize(RotateCamera rotateCamera) => Listen(GameEventsManager.OnUpdateRotateHorizontalDistance, _ =>
    {
        foreach (var part in _rotationWithCameraTransforms) if (part.OrNone() is { } there) there.Rotation = rotateCamera.GetTargetRotation();
    });
}
