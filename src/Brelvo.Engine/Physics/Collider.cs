using Brelvo.Engine.Objects;

namespace Brelvo.Engine.Physics;

/// <summary>A shape that others can touch.</summary>
public abstract class Collider : Component
{
    /// <summary>Felt by others but not solid.</summary>
    public bool IsTrigger { get; set; }
}
