using Brelvo.Game.Gameplay;

namespace Brelvo.Game.Level.Design;

/// <summary>
/// Something that stands on a surface, floats above it or beside it. Each kind is a record derived from this that lies beside its component
/// in a folder of Gameplay, and is found there. The property to which it gives a name for files is its word: <c>{ "turret": 110 }</c>.
/// </summary>
public abstract record Thing : Written
{
    /// <summary>By which a "when" sentence calls it.</summary>
    public string Name { get; init; } = "";

    /// <summary>0 is the surface's start, 1 its end; more lies in the air behind it.</summary>
    public float At { get; init; } = .5f;

    /// <summary>-1 is the low (or left) edge, 1 the high (or right) edge; behind a ramp's ridge it goes on to 3, the far foot.</summary>
    public float Across { get; init; }
    public float Up { get; init; }

    /// <summary>Metres to the right of the place that the numbers above give.</summary>
    public float Aside { get; init; }

    /// <summary>Some have a name anyway.</summary>
    public virtual string Called => Name;
    /// <summary>The spot to which it leads or at which it aims.</summary>
    public virtual string NeedsSpot => "";
    /// <summary>It neither helps nor needs another thing, so both modes can share it.</summary>
    public virtual bool StandsAlone => false;

    /// <summary>The same thing in a hard level, where secrets have ids of their own.</summary>
    public virtual Thing InHardMode(Func<string, string> hardId) => this;

    // Where it stands

    /// <summary>The far end of its way, or the place before it to which the player goes back.</summary>
    public virtual Vector3 Other(Surface on) => on.At(At, Across, Up).Point;
    /// <summary>The places that it passes, if it follows the course.</summary>
    /// <param name="ahead">The road from its surface on; nothing on a shortcut.</param>
    public virtual IEnumerable<Vector3> Path(Surface on, IReadOnlyList<Surface> ahead) => [];

    // How it is put up

    public abstract SceneObject Build(Placed at, BuildingSite site);
    /// <summary>Connects it with the others, once all of them stand.</summary>
    public virtual void Join(SceneObject built, BuildingSite site) { }

    // What "when" sentences say of it

    /// <summary>What happens to it: one of the words of <see cref="WhenSentence.Happenings"/>.</summary>
    public virtual string Happening => "";
    public virtual bool Can(Deed deed) => deed == Deed.Appears;
    /// <summary>What of it does so and is done to.</summary>
    public virtual SceneObject Actor(SceneObject built) => built;
    /// <summary>A sentence will ask this of it later.</summary>
    public virtual void Await(Deed deed, SceneObject built) { }
}
