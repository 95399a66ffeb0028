using System.Text.Json.Serialization;
using Brelvo.Game.Level.Design;

namespace Brelvo.Game.Gameplay.Turrets;

/// <summary>Shoots at whoever comes so near. A strike ends it.</summary>
public sealed record TurretDesign : Thing
{
    [JsonPropertyName("turret")] public required float Range { get; init; }
    /// <summary>Seconds between two shots.</summary>
    public float Every { get; init; } = 2;
    /// <summary>How far ahead it aims: 0 where the player is, 1 where he will be.</summary>
    public float Lead { get; init; }
    /// <summary>Degrees over which its shots scatter.</summary>
    public float Spread { get; init; }
    /// <summary>Metres in a second that its bullets fly, and for how many seconds.</summary>
    public float Speed { get; init; } = 50;
    public float Life { get; init; } = 10;
    /// <summary>The spot at which it shoots in place of the player.</summary>
    public string Aims { get; init; } = "";

    public override string NeedsSpot => Aims;
    public override string Happening => "struck";
    public override bool Can(Deed deed) => deed is Deed.Wakes or Deed.Sleeps or Deed.Breaks || base.Can(deed);

    public override SceneObject Build(Placed at, BuildingSite site) => TurretTemplate.Build(this);

    public override void Join(SceneObject built, BuildingSite site)
    {
        if (Aims != "") built.Get<Turret>()!.CustomTarget = site.SpotOf(this);
    }

    public override void Await(Deed deed, SceneObject built) { if (deed == Deed.Wakes) built.Get<Turret>()!.WaitsForCall = true; }
}
