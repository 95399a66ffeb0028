/*
 * Runs one timed course from its gate to the island that the plan names as finish. The gate calls
 * StartChallenge, which begins a run or breaks off the active one; OnLateUpdate then moves the
 * clock and looks which island carries the player. The finish leads to FinishParkour, which keeps
 * a better time and updates the secrets; other land, the net, a restart or a loaded checkpoint
 * lead to ResetParkour. Build has to run before InitializeUnlocked, since its stars are matched by
 * index with the secrets made there.
 */
using Brelvo.Game.Gameplay;
using Brelvo.Game.Gameplay.Weapons;
using Brelvo.Game.Hub.Look;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Player;
using Brelvo.Game.World;

namespace Brelvo.Game.Hub.Zones;

/// <summary>
/// A timed course from one island to another. Its gate sets the player on the first piece; the clock stops when he stands on the
/// other side. Whoever falls, turns back or begins anew has not run it. Fast runs open secrets.
/// </summary>
public sealed class ZoneParkourChallenge : PolygonZone, ISavedState
{
    /// <summary>Nobody runs longer.</summary>
    public const float MaxRunSeconds = 1800;
    /// <summary>Whoever is that fast has not run.</summary>
    const float LeastSeconds = 1;
    /// <summary>Metres from the finish's gate to the island's edge.</summary>
    const float InsideEdge = 10;

    /// <summary>Metres of the hoop in which one hangs.</summary>
    const float KnifeSize = 7;

    readonly Label _textRecordText = new() { Style = Theme.Type.NumeralLarge, Place = Anchor.Center };
    readonly List<ZoneSecretTimerUnlock> _secretsByTimer = [];
    readonly List<SceneObject> _stars = [];
    /// <summary>Only there during a run.</summary>
    readonly List<SceneObject> _activeStateGameObjects = [];
    float _startTime;

    /// <summary>The running time of whoever is on a course now, for the display.</summary>
    public static readonly GameEvent<ZoneParkourChallenge> OnRunChanged = new();

    public bool ActiveRun { get; private set; }
    /// <summary>Seconds of the best run; 0 without one.</summary>
    public float RecordTime { get; private set; }
    /// <summary>Seconds of the run, or of the last one that was finished.</summary>
    public float GetTime { get; private set; }

    HubZones.Course Course => HubZones.All.Courses[GetID];
    /// <summary>
    /// The course's way is the one whose first piece names this zone's ID in With. Once found it is
    /// kept; without one this is null, and reading its pieces throws.
    /// </summary>
    Way Way => field ??= HubPlan.Stage.Ways.Find(w => w.Surfaces.Length > 0 && w.Surfaces[0].With == GetID)!;
    /// <summary>
    /// Needs at least two pieces: the player looks from the start of the first towards the start of
    /// the second.
    /// </summary>
    SceneObject SpawnPoint => field ??= HubPlan.StandingPoint(
        "Course start", Way.Surfaces[0].At(.15f).Point, Compass.Of(Way.Surfaces[1].Line[0] - Way.Surfaces[0].Line[0]));

    static float LevelTime => Play.Run!.GetLevelTimePassed();

    public override void InitializeUnlocked()
    {
        RecordTime = SavePolygonValues.RECORD_CATEGORIES.GetValueOrDefault(GetID);
        // A stored time under one second is deleted and counts as no record, otherwise no run that
        // is accepted could ever beat it.
        if (RecordTime < LeastSeconds && SavePolygonValues.RECORD_CATEGORIES.Remove(GetID)) RecordTime = 0;
        Listen(GameEventsManager.OnAfterTryAgain, ResetParkour);
        Listen(GameEventsManager.OnRestart, ResetParkour);
        Listen(GameEventsManager.OnLoadSavedStateFromCheckpoint, LoadStateCheckpoint);
        Listen(ReturnNet.OnCaught, ResetParkour);
        // Must come before UpdateSecrets, because BuildFinish fills _secretsByTimer.
        Object.Parent!.Add(BuildFinish());
        if (GameController.IsGameScene) foreach (var knife in Course.Knives) Object.Parent!.Add(Build(knife));
        UpdateView();
        UpdateSecrets();
    }

    void UpdateView() => _textRecordText.Text = RecordTime > 0 ? AbbrevationUtility.Time(RecordTime) : "--:--:--";

    void UpdateSecrets()
    {
        for (int i = 0; i < _secretsByTimer.Count; i++)
        {
            _secretsByTimer[i].UpdateState(RecordTime);
            _stars[i].SetActive(_secretsByTimer[i].SecretReward.IsRewardCollected);
        }
    }

    /// <summary>The gate: it begins a run, and ends one.</summary>
    public void StartChallenge()
    {
        if (!ActiveRun) { StartParkour(); return; }
        ResetParkour();
        Sounds.Play("Reset");
    }

    public void StartParkour()
    {
        (_startTime, GetTime, ActiveRun) = (LevelTime, 0, true);
        // Has to take the player off the land: EndOnLand breaks the run off at the next late
        // update if an island other than the finish still carries him.
        GameEventsManager.CollectTeleportToCustomPoint(SpawnPoint);
        GameEventsManager.StartPolygonRunChallenge();
        SetActiveRunGameObjects(true);
        Sounds.Play("Start parkour challenge");
        OnRunChanged.Raise(this);
    }

    internal void UpdateTime()
    {
        GetTime = LevelTime - _startTime;
        // A run of exactly 1800 seconds still counts; beyond that it is dropped and GetTime falls
        // back to 0.
        if (GetTime > MaxRunSeconds) ResetParkour();
    }

    protected override void OnLateUpdate()
    {
        if (ActiveRun) UpdateTime();
        // Asked again because UpdateTime may just have ended the run. EndOnLand could otherwise
        // call StartChallenge without an active run and so begin a new one.
        if (ActiveRun) EndOnLand();
    }

    void EndOnLand()
    {
        var place = LevelController.Instance!.GetPlayerController().GetTransform().Position;
        // No island under him means he is still on the course, so the run goes on.
        if (HubPlan.Islands.FirstOrDefault(i => i.Carries(place)) is not { } island) return;
        if (island.Name == Course.Finish) FinishParkour(); else StartChallenge();
    }

    public void FinishParkour()
    {
        if (!ActiveRun) return;
        // GetTime still holds the value of the last UpdateTime, so that has to run first. A run of
        // .4 seconds is thrown away here and the record stays.
        if (GetTime < LeastSeconds) { ResetParkour(); return; }
        GetTime = LevelTime - _startTime;
        End();
        // 0 stands for no record, so the first accepted run sets one. With a record of 62.5, a run
        // of 60 replaces it and another of 62.5 doesn't. End has raised OnRunChanged by now,
        // before the record changes.
        if (RecordTime == 0 || GetTime < RecordTime) SavePolygonValues.RECORD_CATEGORIES[GetID] = RecordTime = GetTime;
        UpdateView();
        UpdateSecrets();
        SaveManager.SaveAllDatas();
        Sounds.Play("Finish parkour challenge");
    }

    /// <summary>
    /// Outside a run it does nothing, so a later restart can't wipe the time of a finished run. The
    /// zero is set before End, so that OnRunChanged is raised with it in place.
    /// </summary>
    public void ResetParkour()
    {
        if (!ActiveRun) return;
        GetTime = 0;
        End();
    }

    void End()
    {
        ActiveRun = false;
        SetActiveRunGameObjects(false);
        OnRunChanged.Raise(this);
    }

    void SetActiveRunGameObjects(bool active)
    {
        foreach (var thing in _activeStateGameObjects)
        {
            thing.SetActive(active);
            if (active) thing.Get<WeaponBonus>()?.EnableBonus(); // somebody may have taken it before
        }
    }

    public void SaveStateCheckpoint() { }
    public void LoadStateCheckpoint() => ResetParkour();

    protected override SceneObject Build()
    {
        var gate = HubThings.Thing("course start", () => StandMesh.BuildCourseGate(isFinish: false));
        gate.Add(HubThings.At(HubSigns.Standing(_textRecordText, 300, 60), new(0, 6.5f, 0)).Scaled(1.6f));
        gate.Add(new SceneObject("Start")
        {
            Tag = PlayerTrigger.SpecialTrigger, LocalPosition = new(0, 2.6f, 0),
            Components = { new BoxCollider { Size = new(7, 5.2f, .6f), IsTrigger = true }, new HubDoor { Through = StartChallenge } },
        });
        // Spreads the stars evenly about the middle: three stand at -1.1, 0 and 1.1, two at -.55
        // and .55.
        for (int i = 0; i < Course.Secrets.Length; i++)
            _stars.Add(gate.Add(HubThings.At(
                HubThings.Thing("small star", () => BoardMesh.BuildStar(.3f)),
                new((i - (Course.Secrets.Length - 1) / 2f) * 1.1f, 7.4f, 0))));
        return gate;
    }

    SceneObject Build(HubZones.Knife knife)
    {
        // Piece counts from 1: piece 1 is Surfaces[0], and a 0 would throw.
        var (point, heading) = Way.Surfaces[knife.Piece - 1].At(knife.At, 0, knife.Up);
        var built = HubThings.At(WeaponBonusTemplate.Build(knife.Weapon, KnifeSize), point, heading);
        built.ActiveSelf = false;
        _activeStateGameObjects.Add(built);
        return built;
    }

    /// <summary>The gate on the other side, where the course lands, with the secrets behind it.</summary>
    SceneObject BuildFinish()
    {
        var island = HubPlan.Stage.Island(Course.Finish);
        // Points from the island's middle to the end of the last piece, so the gate stands on the
        // side where the course arrives.
        var outward = (Way.Surfaces[^1].Line[^1] - island.Middle).Flat();
        float heading = Compass.Of(outward);
        var finish = HubThings.At(
            HubThings.Thing("course finish", () => StandMesh.BuildCourseGate(isFinish: true)).Scaled(1.5f),
            island.Middle + outward * (island.Reach - InsideEdge), heading);
        _activeStateGameObjects.Add(finish.Add(new SceneObject("Light")
        {
            ActiveSelf = false,
            Components = { new Beam { To = new(0, 60, 0), HalfWidth = 3, Material = StageMaterials.Column } },
        }));
        for (int i = 0; i < Course.Secrets.Length; i++)
        {
            var secret = new ZoneSecretTimerUnlock(Course.Secrets[i]);
            _secretsByTimer.Add(secret);
            finish.Add(HubThings.At(secret.Place, new((i - (Course.Secrets.Length - 1) / 2f) * 3.4f, 0, -3.4f)));
        }
        return finish;
    }
}
