using Brelvo.Game.Hub.Managers;
using Brelvo.Game.Level;

namespace Brelvo.Game.Hub.Windows;

/// <summary>
/// The tour of the harbour's finest places, out of the pause and back into it: only the name of the place and two arrows lie over
/// it. Whatever happens in the run ends it.
/// </summary>
public sealed class WindowViewLevel : Component
{
    readonly TourView _view;
    readonly Canvas _canvas;
    PolygonPointsOfView? _tour;
    bool _isViewing;

    public WindowViewLevel()
    {
        _view = new TourView(() => Turn(-1), () => Turn(1), CloseView);
        _canvas = new Canvas { Order = 2, ActiveSelf = false, Children = { _view } };
    }

    protected override void OnAwake() => Object.Add(_canvas);

    protected override void OnEnable()
    {
        Listen(
            [
                GameEventsManager.OnLevelComplete,
                GameEventsManager.OnRestart,
                GameEventsManager.OnTeleportToCheckpoint,
                GameEventsManager.OnTeleportToSpawn,
            ],
            CloseView);
        Listen(GameEventsManager.OnPermanentPause, _ => CloseView());
        Listen(Polygon.OnPolygonInitialized, polygon => _tour = polygon.Get<PolygonPointsOfView>());
    }

    /// <summary>There is a spyglass to look through.</summary>
    public bool CanPlay => _tour.OrNone() is { HasView: true };

    /// <summary>Nothing happens while there is nothing to show.</summary>
    public void PlayView()
    {
        if (_isViewing || !GameController.IsGameScene || _tour.OrNone() is not { } tour || !tour.PlayPointsOfView()) return;
        _isViewing = true;
        SoundPlayer.InstanceOrNone?.PlayBtOpenWindow();
        GameEventsManager.Resume();
        GameEventsManager.ViewLevel();
        GameEventsManager.HideHud();
        _canvas.SetActive(true);
        ShowSigns(false);
        Show();
    }

    /// <summary>Nobody came for the prices.</summary>
    static void ShowSigns(bool shown)
    {
        if (Camera.Main is { } camera) camera.Layers = shown ? camera.Layers.With(Layers.Signs) : camera.Layers.Without(Layers.Signs);
    }

    void Turn(int step)
    {
        _tour!.NextPointOfView(step);
        Show();
    }

    void Show() => _view.Show(_tour!.GetCurrentPointOfView().Info.Name, _tour.CurrentIndex + 1, _tour.Count);

    public void CloseView()
    {
        if (!_isViewing) return;
        _isViewing = false;
        _tour.OrNone()?.CloseView();
        _canvas.SetActive(false);
        ShowSigns(true);
        SoundPlayer.InstanceOrNone?.PlayBtExitWindow();
        GameEventsManager.ShowHUD();
        GameEventsManager.CancelViewLevel();
        GameEventsManager.Pause();
    }
}
