using System.Collections;
using Brelvo.Game.Gameplay.Figures;

namespace Brelvo.Game.Gameplay.Ragdolls;

/// <summary>What is left of a runner: a limp body that is thrown, falls and lies.</summary>
public sealed class RagdollCharacter : Component
{
    readonly Material _suit = RunnerBody.Suit(FigureLook.Suit);

    public required Ragdoll Body { get; init; }
    /// <summary>Looks at the body from behind, as long as it is switched on.</summary>
    public required SceneObject LookAtCamera { get; init; }

    public static RagdollCharacter Create(Vector3 position, Quaternion rotation)
    {
        var body = new Ragdoll();
        var camera = new SceneObject("Camera")
        {
            ActiveSelf = false,
            Components = { new VirtualCamera { Priority = 20, FieldOfView = 75 }, new RagdollCamera { Body = body } },
        };
        var character = new RagdollCharacter { Body = body, LookAtCamera = camera };
        Scenes.Current.Add(new SceneObject("Ragdoll")
        {
            LocalPosition = position, LocalRotation = rotation,
            Components = { body, character },
            Children = { camera },
        });
        return character;
    }

    protected override void OnAwake() => Body.Shown[0].Add(RunnerBody.Limp(Body.Shown, _suit));

    public void Initialize(Vector3 startForce, bool activateLookAtCamera)
    {
        Body.Throw(startForce);
        LookAtCamera.SetActive(activateLookAtCamera);
    }

    /// <summary>The same, with the lines of the suit in a colour of their own.</summary>
    public void Initialize(Vector3 startForce, bool activateLookAtCamera, Color color)
    {
        Initialize(startForce, activateLookAtCamera);
        _suit.Set("_GlowColor", color);
    }

    public void SetDestroyDelay(float seconds) => Run(DestroyAfterDelay(seconds));

    IEnumerator DestroyAfterDelay(float seconds)
    {
        yield return Wait.Seconds(seconds);
        Object.Destroy();
    }
}
