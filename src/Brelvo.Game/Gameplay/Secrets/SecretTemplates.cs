/*
 * Builds the scene object of a secret from its id. Under one root hang three looks, main, ghost
 * and likes, and the SecretReward on the root decides which of them shows. The root has the
 * trigger that is struck, while likes brings its own.
 */
using Brelvo.Game.Gameplay.HitBonuses;
using Brelvo.Game.Player;
using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Game.Gameplay.Secrets;

/// <summary>Secrets as they stand on a stage or in the harbour.</summary>
public static class SecretTemplates
{
    const float Size = 3, BeamHeight = 160;

    static Material? _ghost;

    public static SceneObject Build(string id)
    {
        // The scale is 3 / 2.4 = 1.25, and the ghost copies it so that both have the same size.
        var main = new SceneObject("Main")
        {
            LocalScale = new(Size / 2.4f),
            Children = { StageThings.Thing("Secret", BonusMesh.Secret, .7f), StageThings.Halo(BonusMesh.Green, 2) },
        };
        var ghost = StageThings.Thing("Secret", BonusMesh.Secret, .7f);
        ghost.LocalScale = main.LocalScale;
        // Made at the first build and then shared by all ghosts, so a change to it shows on each
        // of them.
        ghost.Get<MeshRenderer>()!.Material = _ghost ??= GhostMaterial();
        // Starts inactive; SecretReward enables it only in a race, for a reward that is no longer
        // available.
        var likes = new SceneObject("Likes")
        {
            Tag = CollectTrigger.HitTriggerTag, ActiveSelf = false,
            Components =
            {
                new BoxCollider { Size = new(Size), IsTrigger = true },
                new LikesSecretCase
                {
                    View = StageThings.Thing("Case", m => m.Add(CaseMesh.Build(1)), .7f),
                    CollectParticles = "Strike",
                },
            },
        };
        var likesCase = likes.Get<LikesSecretCase>()!;
        likes.Add(likesCase.View);
        return new(id)
        {
            Tag = CollectTrigger.SecretTag,
            Components =
            {
                new BoxCollider { Size = new(Size), IsTrigger = true },
                new SecretReward { ID = id, MainCase = main, GhostCase = ghost, LikesSecretCase = likesCase, Godrays = Beam },
            },
            Children = { main, ghost, likes },
        };
    }

    /// <summary>
    /// Handed over as a function, since SecretReward picks the colour and makes a new beam each
    /// time it initializes.
    /// </summary>
    static SceneObject Beam(Color color) => new("Beam")
    {
        Components = { new Beam { To = new(0, BeamHeight, 0), HalfWidth = 5, Material = StageMaterials.Ray(color) } },
    };

    static Material GhostMaterial()
    {
        var ghost = new Material(new("object", "ghost")) { Name = "Ghost of a secret", Blend = Blend.Add };
        ghost.Set("ghostColor", BonusMesh.Green);
        return ghost;
    }
}
