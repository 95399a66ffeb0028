/*
 * Hangs a violet curtain whose EnergyBlocker knows the required energy and a standing point near
 * it. Join then fills in what the blocker counts and listens to, the energy bonuses and the
 * sockets of the site.
 */
using System.Text.Json.Serialization;
using Brelvo.Game.Gameplay.Curtains;
using Brelvo.Game.Gameplay.HitBonuses;
using Brelvo.Game.Gameplay.Weapons;
using Brelvo.Game.Level.Design;
using Brelvo.Game.World;

namespace Brelvo.Game.Gameplay.Energy;

/// <summary>Opens with so much energy, brought to the stage's socket. From then on the player starts beside it.</summary>
public sealed record BarrierDesign : CurtainDesign
{
    [JsonPropertyName("barrier")] public required int Energy { get; init; }

    public override Vector3 Other(Surface on) => on.At(At + 6 / on.Span, .3f, 1.2f).Point;

    public override SceneObject Build(Placed at, BuildingSite site) => Hang(LevelColors.Violet,
        curtain => new EnergyBlocker
        {
            Curtain = curtain, RequiredEnergy = Energy, NearSpawnPoint = site.AddStandingPoint("Behind the barrier", at.Other, at.Heading),
        });

    public override void Join(SceneObject built, BuildingSite site)
    {
        var barrier = built.Get<EnergyBlocker>()!;
        barrier.Sparks = [.. site.All<WeaponBonus>().Where(b => b.GetInformation().BonusType == WeaponBonusType.Energy)];
        // The blocker subscribes to its sockets in OnAwake, so they must be set before it awakes.
        barrier.Sockets = [.. site.All<EnergyConsumer>()];
    }
}
