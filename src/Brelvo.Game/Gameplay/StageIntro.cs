using System.Collections;

namespace Brelvo.Game.Gameplay;

/// <summary>
/// Shows the way before the player starts: the camera jumps from place to place while its gaze glides along the course.
/// The game stands still meanwhile, and the player may skip it.
/// </summary>
public sealed class StageIntro : Component
{
    const int Showing = 14, Waiting = 1;

    /// <summary>Where the camera stands at one step, and from where to where it looks.</summary>
    public readonly record struct Shot(Vector3 From, Vector3 LookAt, Vector3 LookAtEnd);

    public required VirtualCamera VirtualCamera { get; init; }
    public float IntroDuration { get; init; } = 8;
    public required IReadOnlyList<Shot> Path { get; init; }

    Routine? _flight;

    public bool IsPlaying => _flight is { IsOver: false };

    protected override void OnEnable() => Listen(GameEventsManager.OnSkipIntro, CompleteIntro);

    public void PlayIntro()
    {
        if (IsPlaying) return;
        if (Path.Count > 0) _flight = Run(Fly());
        else Object.SetActive(false);
    }

    IEnumerator Fly()
    {
        GameEventsManager.HideHud();
        GameEventsManager.StartIntro();
        yield return Wait.EndOfFrame;
        VirtualCamera.Priority = Showing;
        float step = IntroDuration / Path.Count;
        foreach (var shot in Path)
        {
            VirtualCamera.Object.Position = shot.From;
            Tweens.Value(shot.LookAt, shot.LookAtEnd, step, VirtualCamera.Object.LookAt).For(this).Play(this);
            yield return Wait.Seconds(step);
        }
        CompleteIntro();
    }

    /// <summary>Ends it at once, also for a stage that shows none.</summary>
    public void CompleteIntro()
    {
        _flight?.Stop();
        Tween.Stop(this);
        VirtualCamera.Priority = Waiting;
        Object.SetActive(false);
        if (!SaveSettingsValues.IS_HIDE_HUD) GameEventsManager.ShowHUD();
        GameEventsManager.CompleteIntro();
    }
}
