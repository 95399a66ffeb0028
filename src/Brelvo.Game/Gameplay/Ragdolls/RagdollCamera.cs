namespace Brelvo.Game.Gameplay.Ragdolls;

/// <summary>Steps back out of the player's eyes and stays with the falling body, however deep it falls.</summary>
public sealed class RagdollCamera : Component
{
    const float Behind = 4.5f, Above = 1.6f, Aside = 1.2f, Speed = 3.5f;
    /// <summary>The first picture is taken from this share of the way.</summary>
    const float Start = .45f;

    public required Ragdoll Body { get; init; }

    Vector3 _away, _goal;

    protected override void OnEnable()
    {
        if (Camera.Main is not { } eyes) return;
        var ahead = eyes.Object.Forward with { Y = 0 };
        if (ahead.LengthSquared() < .01f) ahead = eyes.Object.Up with { Y = 0 }; // he looked straight up or down
        ahead = Vector3.Normalize(ahead);
        _goal = new Vector3(ahead.Z, 0, -ahead.X) * Aside - ahead * Behind + Vector3.UnitY * Above;
        _away = _goal * Start;
        Stand();
    }

    protected override void OnLateUpdate()
    {
        _away = Vector3.Lerp(_away, _goal, 1 - MathF.Exp(-Speed * Clock.Delta));
        Stand();
    }

    void Stand()
    {
        Object.Position = Body.Middle + _away;
        Object.LookAt(Body.Middle);
    }
}
