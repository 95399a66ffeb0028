using System.Text.Json.Serialization;
using Brelvo.Game.Gameplay.Curtains;
using Brelvo.Game.Level.Design;
using Brelvo.Game.World;

namespace Brelvo.Game.Gameplay.Secrets;

/// <summary>Opens with so many keys; 0 for all that the level holds.</summary>
public sealed record LockDesign : CurtainDesign
{
    [JsonPropertyName("lock")] public required int Keys { get; init; }

    public override SceneObject Build(Placed at, BuildingSite site) =>
        Hang(LevelColors.Yellow, curtain => new SecretWithKeysOpen { Curtain = curtain, NeedKeysToOpen = Keys });
}
