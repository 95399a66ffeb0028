using System.Text.Json.Serialization;
using Brelvo.Game.Level.Design;

namespace Brelvo.Game.Gameplay.HitBonuses;

public enum StrikeKind { Bomb, Drain, Refill, Kick, Float, Home, Target, Key, Socket, Generator }

/// <summary>Something that the knife strikes by itself when it comes before the player.</summary>
public sealed record StrikeDesign : Thing
{
    [JsonPropertyName("strike")] public required StrikeKind Kind { get; init; }
    /// <summary>Seconds until it is back; 0 for once in an attempt.</summary>
    public float Every { get; init; }
    /// <summary>Metres across. A larger one is easier to strike and seen from farther off.</summary>
    public float Size { get; init; } = 3;
    /// <summary>Which of a door's power lines a generator feeds. The first of a line drops the shields of the others.</summary>
    public int Line { get; init; } = 1;
    /// <summary>The spot to which "home" and "socket" take the player. Without one the way home leads to the stage's start.</summary>
    public string To { get; init; } = "";

    public override string NeedsSpot => To;
    public override string Happening => "struck";
    public override bool Can(Deed deed) => deed == Deed.Breaks || base.Can(deed);

    public override SceneObject Build(Placed at, BuildingSite site) => HitBonusTemplates.Build(this);

    public override void Join(SceneObject built, BuildingSite site)
    {
        if (To != "") built.Get<HitBonus>()!.CustomTeleportPoint = site.SpotOf(this);
    }
}
