/*
 * Waits in OnUpdate until the menu has rested long enough, then Begin locks the menu and starts
 * the endless routine Play. Play picks a level, loads its stages one ahead, and moves the camera
 * through each with Ride or Stand, while Darken hides the change of level. The 3D world is built
 * for each run by World, shown by Show and thrown away by Leave. Leave is the single way back,
 * both after a touch and after a failed load, and it must undo all that Begin and Show changed.
 */
using System.Collections;
using Brelvo.Game.Gameplay.Ghosts;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Stages;
using Brelvo.Game.Player.FirstPerson;
using Brelvo.Game.Player.Look;
using Brelvo.Game.World;

namespace Brelvo.Game.Menu;

/// <summary>
/// Takes over the screen when nobody has touched anything for a while: one level after the other, as its designers rode it, through
/// their eyes. The first touch brings the menu back and does nothing else.
/// </summary>
public sealed class MenuLevel : Component
{
    const float Eyes = .7f, ToBlack = .6f, FromBlack = .9f, FixedView = 15;
    /// <summary>
    /// Offset of the fixed camera from the spawn point, turned along with it in Stand.
    /// </summary>
    static readonly Vector3 Above = new(0, 6, -8);

    /// <summary>Seconds of rest before it begins, and between two looks at the knife.</summary>
    public float _secondsUntilRun = 60, _delayBetweenShowWeapon = 14;

    public required WindowManager _pages;
    public required Canvas _menuCanvas;
    /// <summary>What stands behind the menu otherwise. Both are never there at once.</summary>
    public required SceneObject _place;

    readonly LocalAssetLoader _localAssetLoader = new();
    readonly Label _name = new() { Style = Theme.Type.Heading, HasShadow = true };
    readonly Veil _veil = new();
    /// <summary>
    /// Only _world tells whether the others can be used: Leave sets it to null, but leaves them
    /// pointing into the destroyed world.
    /// </summary>
    SceneObject? _world, _eyes, _stagesContainer;
    FirstPersonRig? _hands;
    Routine? _run;
    /// <summary>
    /// Start of the current run while playing, otherwise the end of the last one, both on the real
    /// clock.
    /// </summary>
    double _began;

    public bool IsPlaying { get; private set; }

    protected override void OnAwake() => Object.Add(new Canvas
    {
        Name = "Replayed run", Order = 1, ActiveSelf = false, Children =
        {
            new Column
            {
                Place = new(Anchor.BottomLeft, Theme.Space.X12, -Theme.Space.X12),
                Children = { _name, new Label("menu.any_key") { Tone = Theme.Text.Secondary, HasShadow = true } },
            },
            _veil,
        },
    });

    protected override void OnUpdate()
    {
        // Play ends by itself only when a stage fails to load, so IsOver means there is nothing to
        // show. As Leave renews _began, the rest is then counted anew: with a last touch at 100
        // and a failure at 165, the next try comes after 225, not at once.
        if (IsPlaying) { if (Devices.LastTouch > _began || _run!.IsOver) Leave(); }
        else if (Clock.RealNow - Math.Max(Devices.LastTouch, _began) > _secondsUntilRun && IsAtRest()) Begin();
    }

    /// <summary>
    /// Without a MenuController the menu doesn't count as resting, while a missing windows loader
    /// or scene loader merely means that nothing is open or loading.
    /// </summary>
    bool IsAtRest() => MenuController.InstanceOrNone is { IsLoaded: true } && _menuCanvas.Fade.Interactable && _pages.CurrentIndex == 0 && Application.HasFocus
        && MenuWindowsLoader.InstanceOrNone is not { IsAnyOpen: true } && SceneLoader.InstanceOrNone is not { IsLoadingScene: true };

    void Begin()
    {
        (IsPlaying, _began) = (true, Clock.RealNow);
        _menuCanvas.Fade.Interactable = false;
        _run = Run(Play());
    }

    void Leave()
    {
        // The routine has to stop before its stages are unloaded and its world destroyed, or it
        // would go on moving what is gone.
        _run?.Stop();
        (IsPlaying, _began) = (false, Clock.RealNow);
        _localAssetLoader.UnloadAll();
        _world.OrNone()?.Destroy();
        _world = null;
        _place.SetActive(true);
        _veil.Canvas!.SetActive(false);
        _menuCanvas.Fade.Interactable = true;
        // Starts from the present alpha, so a run left before Show, with the menu still visible,
        // doesn't make it blink.
        Tweens.Value(_menuCanvas.Fade.Alpha, 1, Theme.Motion.Normal, alpha => _menuCanvas.Fade.Alpha = alpha).InRealTime().Play(this);
    }

    IEnumerator Play()
    {
        _veil.Canvas!.SetActive(true);
        while (true)
        {
            var level = Chance.Pick(LevelsHandler.Instance!.AllNormalLevelsInfo.Where(l => l.HasDeveloperResult).ToArray());
            var record = GhostRecord.Read(level.LevelName);
            // Loading starts before the screen darkens, so the fade hides part of the wait.
            var next = Load(level, 0);
            yield return Darken(0, 1, ToBlack);
            while (!next.IsCompleted) yield return null;
            // A failed or cancelled load ends the routine, and OnUpdate then brings the menu back.
            if (!next.IsCompletedSuccessfully) yield break;
            Show(level);

            Stage? stage = null;
            for (int number = 0; number < level.StageReferences.Count; number++)
            {
                while (!next.IsCompleted) yield return null;
                if (!next.IsCompletedSuccessfully) yield break;
                stage?.Object.Destroy();
                stage = next.Result;
                // The next stage loads while this one is seen. The old one is destroyed only when
                // its successor is ready, so there is no gap between them.
                if (number + 1 < level.StageReferences.Count) next = Load(level, number + 1);
                stage.Initialize(level.Mode, initMoneyCases: false, gameplayActivateStage: false);
                // Transitions take the colour of the stage they lead to. With three stages and
                // three colours, stages 0, 1 and 2 take colours 1, 2 and 2, and only stage 2 is
                // the finish.
                stage.ChangeTransitionsColors(
                    level.StageColors[Math.Min(number + 1, level.StageColors.Count - 1)],
                    isFinish: number + 1 == level.StageReferences.Count);
                // Not waited for, so the ride already moves while the picture comes up. Later
                // stages of the level follow without a fade.
                if (number == 0) Run(Darken(1, 0, FromBlack));

                // A way needs at least two samples; with fewer the camera stands still for
                // FixedView seconds.
                var way = record.FindAll(sample => sample.stageNumber == number);
                if (way.Count > 1) yield return Ride(way);
                else yield return Stand(stage);
            }
        }
    }

    async Task<Stage> Load(LevelInformation level, int number)
    {
        var world = World();
        var stage = await _localAssetLoader.LoadAssetAndInstantiate<Stage>(level.StageReferences[number], world, isStartScene: false);
        stage.PreInitialize(level.Mode);
        return stage;
    }

    // Everything is built while the menu is still seen, and shown when the screen is black.
    SceneObject World()
    {
        if (_world.OrNone() != null) return _stagesContainer!;
        _hands = new();
        var camera = new Camera { FieldOfView = SaveSettingsValues.FOV, Far = SaveSettingsValues.DRAWING_DISTANCE };
        _eyes = new("Eyes")
        {
            Components = { camera, new CameraGraphicsType { _postProcessVolume = camera } },
            Children = { _hands.Object, new SceneObject("Hands camera") { Components = { FirstPersonRig.Camera() } } },
        };
        _stagesContainer = new("Stages");
        _world = new("Menu level") { ActiveSelf = false, Children = { Scenery.Build(), _stagesContainer, _eyes } };
        Scenes.Current.Add(_world);
        return _stagesContainer;
    }

    void Show(LevelInformation level)
    {
        _place.SetActive(false);
        _menuCanvas.Fade.Alpha = 0;
        // Read before the world is switched on: a world still inactive is newly built, and its
        // hands need their setup once. Later levels of the same run skip it.
        bool isFirst = !_world!.ActiveSelf;
        _world.SetActive(true);
        if (isFirst)
        {
            _hands!.Animations.Initialize(null!);
            _hands.Hands.SetDefaultItem();
        }
        _world.Find<LevelHorizon>()!.Show(level.LevelNumber);
        _name.Key = level.TextNameTranslated;
    }

    IEnumerator Ride(List<GhostPlayer.GhostPlayerTimeState> way)
    {
        // Counted anew for each stage: with 14 seconds, a ride of 30 shows the knife at about 14
        // and 28, and one of 10 doesn't show it.
        float showIn = _delayBetweenShowWeapon;
        for (var run = new RecordedRun(way); !run.IsOver; run.Go(Clock.Delta))
        {
            (_eyes!.Position, _eyes.Rotation) = (run.Place + Vector3.UnitY * Eyes, run.Look);
            if ((showIn -= Clock.Delta) < 0) { _hands!.Animations.Show(); showIn = _delayBetweenShowWeapon; }
            yield return null;
        }
    }

    /// <summary>Nobody has ridden here yet: a look at the place.</summary>
    IEnumerator Stand(Stage stage)
    {
        // The stage's own object serves when there is no spawn point. An unrotated start at (10,
        // 0, 4) puts the camera at (10, 6, -4).
        var start = stage.GetSpawnPoint() ?? stage.Object;
        (_eyes!.Position, _eyes.Rotation) = (start.Position + Vector3.Transform(Above, start.Rotation), start.Rotation);
        yield return Wait.Seconds(FixedView);
    }

    IEnumerator Darken(float from, float to, float seconds)
    {
        for (float time = 0; time < seconds; time += Clock.RealDelta)
        {
            _veil.Dark = float.Lerp(from, to, time / seconds);
            yield return null;
        }
        // The loop ends before time / seconds reaches 1, so without this line the veil would stop
        // just short of its goal.
        _veil.Dark = to;
    }

    sealed class Veil : Widget
    {
        public float Dark { get; set; }
        public Veil() => (Place, CatchesPointer) = (Anchor.Fill, false);
        protected override void Paint(Painter painter) => painter.Box(new(default, Size), Color.Black.Fade(Dark));
    }
}
