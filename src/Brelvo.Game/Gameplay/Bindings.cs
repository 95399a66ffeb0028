namespace Brelvo.Game.Gameplay;

/// <summary>A thing to which something happens that may set off another one: it is struck, taken, entered or done.</summary>
public interface ICause
{
    GameEvent Happened { get; }
}

/// <summary>What a "when" sentence can ask of a thing.</summary>
public enum Deed { Opens, Closes, Moves, Wakes, Sleeps, Breaks, Appears }

/// <summary>A thing that others set off. It undoes by itself what it did, like everything on a stage.</summary>
public interface IEffect
{
    void Do(Deed deed);
}

/// <summary>One "when" sentence at work.</summary>
public sealed class Binding : Component
{
    public required IReadOnlyList<SceneObject> Causes { get; init; }
    public required IReadOnlyList<SceneObject> Effects { get; init; }
    public required Deed Deed { get; init; }

    protected override void OnAwake()
    {
        foreach (var cause in Causes) if (cause.Find<ICause>(inactiveToo: true) is { } thing) Listen(thing.Happened, SetOff);
    }

    void SetOff()
    {
        foreach (var effect in Effects) effect.OrNone()?.Find<IEffect>(inactiveToo: true)?.Do(Deed);
    }
}

/// <summary>Holds a thing back until a sentence lets it appear.</summary>
public sealed class Apparition : StageThing<bool>, IEffect
{
    public required SceneObject Thing { get; init; }

    public void Do(Deed deed)
    {
        State = true;
        Show();
    }

    protected override void Show() => Thing.SetActive(State);
}
