using Brelvo.Game.Gameplay.MoneyCases;

namespace Brelvo.Game.Level.Design;

/// <summary>Where the things of a stage are put up, for one of its modes or for both, and what stands there already.</summary>
/// <param name="nextSeed">For what chance shapes, the same each time.</param>
public sealed class BuildingSite(SceneObject under, Func<int> nextSeed)
{
    public readonly record struct Standing(Placed At, SceneObject Object)
    {
        public Thing What => At.What;
    }

    readonly List<Standing> _things = [];

    public SceneObject Under => under;
    /// <summary>The runs in which its money cases lie there.</summary>
    public MoneyCaseLevelMode Mode { get; init; }
    public IReadOnlyList<Standing> Things => _things;

    /// <summary>Of all things that stand here.</summary>
    public IEnumerable<T> All<T>() where T : Component => _things.Select(t => t.Object.Get<T>()).OfType<T>();

    public int NextSeed() => nextSeed();

    internal void Add(Placed at)
    {
        var built = at.What.Build(at, this);
        (built.LocalPosition, built.LocalRotation) = (at.Position, Compass.Look(Compass.Ahead(at.Heading)));
        _things.Add(new(at, under.Add(built)));
    }

    /// <summary>A place for the player. He looks to the right of such a point, as everywhere in the game.</summary>
    public static SceneObject StandingPoint(string name, Vector3 position, float heading) =>
        new(name) { LocalPosition = position, LocalRotation = Compass.Look(Compass.Ahead(heading - 90)) };

    /// <summary>Such a place in this mode.</summary>
    public SceneObject AddStandingPoint(string name, Vector3 position, float heading) => under.Add(StandingPoint(name, position, heading));

    /// <summary>The player's place at the spot that this thing needs.</summary>
    public SceneObject SpotOf(Thing thing)
    {
        var at = _things.Find(t => t.What is Spot spot && spot.Id == thing.NeedsSpot).At;
        return AddStandingPoint(thing.NeedsSpot, at.Position, at.Heading);
    }
}
