/*
 * Builds a white light curtain with a Shutter on it, which opens it on the deed Opens and closes
 * it on any other deed it is given.
 */
using System.Text.Json.Serialization;
using Brelvo.Game.Level.Design;
using Brelvo.Game.World;

namespace Brelvo.Game.Gameplay.Curtains;

/// <summary>Opens by a "when" sentence.</summary>
public sealed record ShutterDesign : CurtainDesign
{
    [JsonPropertyName("shutter")] public required string Shuts { get; init; }

    public override string Called => Shuts;
    public override bool Can(Deed deed) => deed is Deed.Opens or Deed.Closes || base.Can(deed);

    public override SceneObject Build(Placed at, BuildingSite site) => Hang(LevelColors.White, curtain => new Shutter { Curtain = curtain });
}
