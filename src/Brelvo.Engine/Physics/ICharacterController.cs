namespace Brelvo.Engine.Physics;

/// <summary>Who steers a <see cref="CharacterMotor"/>. It is called in this order within each physics step.</summary>
public interface ICharacterController
{
    void BeforeMove(float seconds);

    /// <param name="velocity">What was left of the last velocity after sliding along everything in the way; change it to what it should be now.</param>
    void UpdateVelocity(ref Vector3 velocity, float seconds);

    void AfterMove(float seconds);

    /// <summary>Something was touched on the way, is stood on, or moved against the character. Triggers are reported too.</summary>
    void Touched(Collider collider);
}
