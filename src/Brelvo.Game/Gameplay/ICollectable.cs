namespace Brelvo.Game.Gameplay;

/// <summary>
/// What the player takes by hitting it with the knife. Its trigger collider carries one of the tags that the player's
/// collect trigger looks for.
/// </summary>
public interface ICollectable
{
    /// <summary>A distance that is always near enough.</summary>
    const float FromAnywhere = 9999999;

    /// <summary>The player's hit takes it. False when it stays where it is.</summary>
    bool Collect(SceneObject fromTransform);

    /// <summary>Hides it without taking it.</summary>
    void Disable();

    /// <summary>From now on it is gone, and <see cref="GetGameObject"/> gives nothing.</summary>
    void Destroy();

    /// <summary>Taken in this attempt.</summary>
    bool IsCollected { get; }

    /// <summary>Neither shielded nor locked: a hit may take it now.</summary>
    bool CanCollected { get; }

    /// <summary>How far from the player its collider may be for a hit.</summary>
    float GetMaxCollectDistance();

    SceneObject? GetGameObject();

    /// <summary>The solid part that the player must see; without one the trigger's place counts.</summary>
    Collider? GetPhysicalBoundsCollider();
}
