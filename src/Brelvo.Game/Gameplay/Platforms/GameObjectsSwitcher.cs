using Brelvo.Game.Level;
using Brelvo.Game.Level.Stages;

namespace Brelvo.Game.Gameplay.Platforms;

/// <summary>
/// Rows of platforms that take turns. Just before a change all of them are there; the absent ones are seen as shadows, the brighter the
/// sooner they come.
/// </summary>
public sealed class GameObjectsSwitcher : StageThing<GameObjectsSwitcher.Beat>
{
    public enum ObjectsSwitcherType { ActivateCurrent, DisableCurrent }

    /// <param name="Current">Whose turn it is.</param>
    /// <param name="Time">Seconds since the last change.</param>
    public record struct Beat(int Current, float Time);

    const float SafeDelay = .15f, Faint = .12f, Bright = .8f;

    /// <summary>Seconds for which each row stays.</summary>
    public float SwitchDelay { get; init; } = 1;
    /// <summary>Whether the row whose turn it is comes, or goes.</summary>
    public ObjectsSwitcherType SwitcherType { get; init; }
    /// <summary>The objects of each row.</summary>
    public required IReadOnlyList<SceneObject[]> SwitchObjects { get; init; }
    /// <summary>The light of each row's shadows.</summary>
    public required IReadOnlyList<Material> Ghosts { get; init; }

    bool IsSafe => State.Time > SwitchDelay - SafeDelay;
    bool IsOn(int row, int current) => row == current == (SwitcherType == ObjectsSwitcherType.ActivateCurrent);

    /// <summary>Whether a row will be there after so many seconds of play.</summary>
    public bool IsThere(int row, float inSeconds)
    {
        float time = State.Time + inSeconds;
        return time % SwitchDelay > SwitchDelay - SafeDelay || IsOn(row, (State.Current + (int)(time / SwitchDelay)) % SwitchObjects.Count);
    }

    protected override void OnFixedStep()
    {
        if (!Play.IsOn) return;
        bool wasSafe = IsSafe;
        State.Time += Clock.FixedStep;
        if (State.Time > SwitchDelay) State = new((State.Current + 1) % SwitchObjects.Count, 0);
        if (IsSafe != wasSafe) Show();
    }

    protected override void Show()
    {
        for (int row = 0; row < SwitchObjects.Count; row++) SwitchObjects[row].SetActive(IsSafe || IsOn(row, State.Current));
    }

    protected override void OnUpdate()
    {
        float share = State.Time / SwitchDelay;
        for (int row = 0; row < Ghosts.Count; row++)
            Ghosts[row]
                .Set(
                    "_Transparency",
                    IsOn(row, State.Current) ? 0
                        : IsOn(row, (State.Current + 1) % SwitchObjects.Count) ? float.Lerp(Faint, Bright, share * share)
                        : Faint);
    }
}
