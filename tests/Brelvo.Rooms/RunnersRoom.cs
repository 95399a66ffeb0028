/*
 * Sets ghosts, a falling body and flying coins before a camera that stands still. Build places
 * four pads and four ghosts once, and their templates bring whatever behaviour they have. The
 * Falls component then goes round in a coroutine that creates a new body and a new burst of coins
 * each time, straight into the running scene.
 */
using System.Collections;
using Brelvo.Game.Gameplay.Ghosts;
using Brelvo.Game.Gameplay.MoneyCases;
using Brelvo.Game.Gameplay.Ragdolls;
using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Rooms;

public sealed class RunnersRoom : Room
{
    public override string About => "the ghosts of the designers and of a lost attempt, a body that falls, and coins that fly out of a case";

    public override void Build(Scene scene)
    {
        AddWorld(scene, LevelColors.Blue);
        scene.Add(new SceneObject("Camera")
        {
            LocalPosition = new(0, 2, -5), LocalRotation = Compass.Look(new(0, -.06f, 1)),
            Components = { new Camera { FieldOfView = 82, Effects = new() { Contrast = .35f, Saturation = 1.08f, Vignette = .55f } } },
        });
        for (int i = 0; i < 4; i++)
            scene.Add(At(
                new("Pad") { Components = { new MeshRenderer { Mesh = PadMesh.Build(12, 14, i), Material = StageMaterials.Pad() } } },
                new(0, 0, i * 24)));
        scene.Add(At(GhostTemplates.Developer(), new(-1.6f, 1, 0)));
        scene.Add(At(GhostTemplates.Loser(), new(1.2f, 1, 2)));
        scene.Add(At(GhostTemplates.Loser(), new(3, 1, 36)));
        scene.Add(At(GhostTemplates.Developer(), new(-4, 1, 70)));
        scene.Add(new SceneObject("Falls") { Components = { new Falls() } });
    }

    /// <summary>
    /// Returns the same object it was given, so that a new thing can be placed and added in one
    /// expression.
    /// </summary>
    static SceneObject At(SceneObject thing, Vector3 at)
    {
        thing.LocalPosition = at;
        return thing;
    }

    sealed class Falls : Component
    {
        protected override void OnStart() => Run(Again());

        IEnumerator Again()
        {
            // Each turn waits .6 and then .9 seconds, together the 1.5 given as the body's destroy
            // delay. Change them together: with shorter waits, more bodies would be about at once.
            // The waits also hand control back to the engine, without which this loop would never
            // let a frame pass.
            while (true)
            {
                var body = RagdollCharacter.Create(new(4, 3, 0), Quaternion.Identity);
                body.Initialize(new(0, 2, 3), activateLookAtCamera: false);
                body.SetDestroyDelay(1.5f);
                yield return Wait.Seconds(.6);
                Scenes.Current.Add(PieceBurst.Coins(new(-4, 1.2f, 2), MoneyCaseType.Legendary));
                yield return Wait.Seconds(.9);
            }
        }
    }
}
