using System.Text.Json.Serialization;
using Brelvo.Game.Level.Design;

namespace Brelvo.Game.Gameplay.Weapons;

public enum KnifeKind { Jump, Ahead, Down, Energy }

/// <summary>A borrowed knife, good for one use.</summary>
public sealed record KnifeDesign : Thing
{
    [JsonPropertyName("knife")] public required KnifeKind Kind { get; init; }
    /// <summary>Of the hoop in which it hangs: whoever rides through has it.</summary>
    public float Size { get; init; } = 6;

    public override string Happening => "taken";

    public override SceneObject Build(Placed at, BuildingSite site) => WeaponBonusTemplate.Build((WeaponBonusType)Kind, Size);
}
