using System.Text.Json.Serialization;
using Brelvo.Game.Gameplay.HitBonuses;
using Brelvo.Game.Level.Design;

namespace Brelvo.Game.Gameplay.Secrets;

/// <summary>A hidden reward. With "locked" it opens when all breakables of the stage are broken.</summary>
public sealed record SecretDesign : Thing
{
    [JsonPropertyName("secret")] public required string Id { get; init; }
    public bool Locked { get; init; }

    public override string Happening => "struck";
    public override Thing InHardMode(Func<string, string> hardId) => this with { Id = hardId(Id) };

    public override SceneObject Build(Placed at, BuildingSite site) => SecretTemplates.Build(Id);

    /// <summary>A locked one stays away until all that can be broken is broken.</summary>
    public override void Join(SceneObject built, BuildingSite site)
    {
        if (!Locked) return;
        site.Under.Add(new SceneObject("Lock")
        {
            Components =
            {
                new HiddenBreakablesStageController
                {
                    HiddenBreakableItems = [.. site.All<HiddenBreakableItem>()],
                    SecretReward = built.Get<SecretReward>()!, OpenSecretGameObject = built,
                },
            },
        });
    }
}
