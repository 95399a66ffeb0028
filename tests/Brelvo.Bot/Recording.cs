using Brelvo.Game.Gameplay.Ghosts;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Player;

namespace Brelvo.Bot;

/// <summary>Trains a level stage by stage, each from the speed that the one before gives, and then plays it in one go: the developers' ghost.</summary>
sealed class Recording(LevelInformation level)
{
    const int Tries = 250, Improvements = 30, MostLosses = 200;
    /// <summary>Seconds. Who takes longer stands before something closed.</summary>
    const float Longest = 300;
    const float SampleEvery = .1f;

    readonly List<Plan> _plans = [];
    readonly Dictionary<int, Witness> _witnesses = [];
    readonly List<GhostPlayer.GhostPlayerTimeState> _record = [];
    int _stage, _surface, _struck;
    bool _won, _lost;

    static LevelGameData Run => LevelController.Instance!.GetGameData();
    static PlayerController Player => (PlayerController)LevelController.Instance!.GetPlayerController();

    /// <summary>Writes the ghost and gives its time.</summary>
    public float Make()
    {
        float speed = Examination.Speeds(level)[0];
        for (int i = 0; i < level.StageReferences.Count; i++)
        {
            var best = Train(i, speed);
            _plans.Add(best.Plan);
            speed = best.Outcome.Speed;
        }

        RealGame.Open(level);
        GameEventsManager.OnLose.Add(() => _lost = true);
        GameEventsManager.OnTransition.Add(() => _stage++);
        // A gate that leads round again: he has missed a watchman.
        GameEventsManager.OnCollectTeleportToSpawn.Add(() => (_struck, _lost) = (Run.GetKilledEnemies(), true));
        GameEventsManager.OnLevelComplete.Add(() => _won = true);
        PlayUntilWon();
        DeepLevelInformation.SetNewBestDeveloperRecordData(level.LevelName, _record);
        return Run.GetLevelTimePassed();
    }

    /// <summary>A clean run along the road, as good players ride it: now and then one of them is faster.</summary>
    Attempt Train(int stage, float speed)
    {
        var training = new Training(new Trial(level, stage), speed);
        var way = training.Pass(Route.Of(LevelCatalogue.All.FileOf(level), stage, level.Mode)[0], Tries);
        if (!way[^1].Outcome.Passed) throw new InvalidOperationException($"{level.LevelName} has a stage that can't be passed: {stage + 1}.");
        training.Improve(way, Improvements);
        return way[^1];
    }

    /// <summary>In one go little things are different from the training. A stage that fails is thought over again, from the plan that got farthest.</summary>
    void PlayUntilWon()
    {
        var dice = new Random(1);
        var farthest = _plans.Select(plan => (Plan: plan, Struck: 0, Surface: 0)).ToArray();
        for (int losses = 0; !Play(); losses++)
        {
            if (losses == MostLosses) throw new InvalidOperationException($"{level.LevelName} can't be played in one go: lost in stage {_stage + 1}.");
            ref var best = ref farthest[_stage];
            if ((_struck, _surface).CompareTo((best.Struck, best.Surface)) >= 0) best = (_plans[_stage], _struck, _surface);
            _plans[_stage] = best.Plan.Change(dice, best.Struck > 0 ? 0 : best.Surface - 2 - losses / 10, best.Surface + 1);
            RealGame.Restart();
        }
    }

    bool Play()
    {
        (_stage, _struck, _won, _lost) = (0, 0, false, false);
        _record.Clear();
        Pilot? pilot = null;
        Witness? witness = null;
        for (int now = -1; !_won && !_lost; RealGame.Frame())
        {
            if (now != _stage && _stage < _plans.Count)
            {
                now = _stage;
                if (!_witnesses.TryGetValue(now, out witness)) _witnesses[now] = witness = new([], Player, Run.GetCurrentStage()!.Object);
                witness.Begin();
                pilot = new(_plans[now], default, witness);
            }
            witness!.Step();
            if (Run.GetLevelTimePassed() >= (_record.Count + 1) * SampleEvery) // a sample is where he is at the end of its time
                _record.Add(new()
                {
                    timeInterval = SampleEvery, position = Player.Object.LocalPosition,
                    rotation = Player.camera.Object.LocalRotation, stageNumber = now,
                });
            pilot!.Steer(Player);
            _lost |= Run.GetLevelTimePassed() > Longest;
        }
        pilot!.LetGo();
        _surface = pilot.Surface;
        return _won;
    }
}
