using Brelvo.Game.Level;

namespace Brelvo.Game.Gameplay.Zones;

/// <summary>
/// A timed run through a chain of rings. Only the next ring is shown; the first one starts the clock. Who is too late is put
/// back before it.
/// </summary>
public sealed class TemporaryZones : StageThing<TemporaryZones.Progress>, ICause
{
    /// <param name="Zone">The ring to reach next.</param>
    public record struct Progress(bool Active, float Timer, int Zone);

    /// <summary>The last ring was reached in time.</summary>
    public readonly GameEvent OnComplete = new();

    public required IReadOnlyList<TemporaryZone> Zones { get; init; }
    /// <summary>Seconds from the first ring to the last.</summary>
    public float Timer { get; init; } = 25;
    public SceneObject? StartSpawnPoint { get; init; }

    public GameEvent Happened => OnComplete;
    public float TimeLeft => Timer - State.Timer;

    protected override void OnAwake()
    {
        base.OnAwake();
        foreach (var zone in Zones) Listen(zone.OnEnter, NextZone);
    }

    protected override void OnDisable() => Reset();

    public void NextZone()
    {
        if (!State.Active) Sounds.Play("Start parkour challenge");
        Sounds.Play("Finish parkour challenge");
        State = State with { Active = true, Zone = State.Zone + 1 };
        if (State.Zone < Zones.Count) Show();
        else
        {
            Reset();
            OnComplete.Raise();
        }
    }

    protected override void Show()
    {
        for (int i = 0; i < Zones.Count; i++) Zones[i].SetActive(i == State.Zone);
        ShowTime();
    }

    void ShowTime() => Zones[State.Zone].UpdateTimer(TimeLeft);

    protected override void OnFixedStep()
    {
        if (!State.Active || !Play.IsOn) return;
        State.Timer += Clock.FixedStep;
        ShowTime();
        if (State.Timer < Timer) return;
        Sounds.Play("Robo go away 2");
        Reset();
        if (StartSpawnPoint is { } start) GameEventsManager.CollectTeleportToCustomPoint(start);
    }
}
