/*
 * Builds the scene object of a borrowed knife: a trigger box with its WeaponBonus, and below it
 * the shining blade. KnifeDesign calls Build with its own kind cast to WeaponBonusType, so both
 * enums must keep the same order.
 */
using Brelvo.Game.Player;
using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Game.Gameplay.Weapons;

/// <summary>A borrowed knife in its hoop.</summary>
public static class WeaponBonusTemplate
{
    /// <summary>How the blade is turned, so that it points where it throws.</summary>
    static float Turn(WeaponBonusType type) => type switch
    {
        WeaponBonusType.Jump => 0,
        WeaponBonusType.ForwardImpulse => MathF.PI / 2,
        WeaponBonusType.DownImpulse => MathF.PI,
        _ => .6f,
    };

    /// <param name="size">Of the hoop.</param>
    public static SceneObject Build(WeaponBonusType type, float size)
    {
        // The same object is both the child and the View of the WeaponBonus; with two separate
        // ones, taking the knife would hide the wrong one.
        var view = View(type, size);
        return new(type.ToString())
        {
            Tag = CollectTrigger.WeaponBonusTag,
            Components =
            {
                new BoxCollider { Size = new(size), IsTrigger = true },
                new WeaponBonus { BonusInformation = WeaponBonusInformation.Of(type), View = view },
            },
            Children = { view },
        };
    }

    /// <summary>Its blade, shining.</summary>
    public static SceneObject View(WeaponBonusType type, float size)
    {
        var light = WeaponBonusInformation.Of(type).Light;
        // The scale follows the hoop: a size of 6 gives about 2.2.
        return new("View")
        {
            LocalScale = new(size / 2.7f),
            Children =
            {
                StageThings.Thing($"{type} knife", m => BonusMesh.Knife(m, light, Turn(type)), 0),
                StageThings.Halo(light, 2),
            },
        };
    }
}
