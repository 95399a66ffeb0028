using Brelvo.Game.Core;
using Brelvo.Game.Gameplay;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Player;

namespace Brelvo.Bot;

/// <summary>Trains a level stage by stage, each from the speed that the one before gives, and then plays it in one go: the developers' ghost.</summary>
sealed class Recording(LevelInformation level)
{
    const int Tries = 250;
    const float SampleEvery = .1f;

    // The later a plan, the faster; an earlier one takes its place when the level comes out differently from the training.
    readonly List<List<Attempt>> _stages = [];
    readonly List<GhostPlayer.GhostPlayerTimeState> _record = [];
    int _stage;
    bool _won, _lost;

    static LevelGameData Run => LevelController.Instance!.GetGameData();
    static PlayerController Player => (PlayerController)LevelController.Instance!.GetPlayerController();

    /// <summary>Writes the ghost and gives its time.</summary>
    public float Make()
    {
        float speed = Examination.Speeds(level)[0];
        for (int i = 0; i < level.StageReferences.Count; i++)
        {
            _stages.Add(Train(i, speed));
            speed = _stages[i][^1].Outcome.Speed;
        }

        Game.Open(level);
        GameEventsManager.OnLose.Add(() => _lost = true);
        GameEventsManager.OnTransition.Add(() => _stage++);
        GameEventsManager.OnLevelComplete.Add(() => _won = true);
        while (!Play())
        {
            if (_stages[_stage].Count == 1) throw new InvalidOperationException($"{level.LevelName} can't be played in one go: lost in stage {_stage + 1}.");
            _stages[_stage].RemoveAt(_stages[_stage].Count - 1);
            GameEventsManager.TryAgain();
            GameEventsManager.RestartLevel();
            while (!GameProcess.Instance!.IsGameProcessPlaying) Game.Frame();
        }
        GhostRecord.Write(level.LevelName, _record);
        return Run.GetLevelTimePassed();
    }

    List<Attempt> Train(int stage, float speed)
    {
        var trial = new Trial(level, stage);
        var ways = new List<List<Attempt>>();
        foreach (var route in Route.Of(LevelCatalogue.All.FileOf(level), stage, level.Mode))
        {
            var training = new Training(trial, speed);
            var way = training.Pass(route);
            if (!way[^1].Outcome.Passed) continue;
            way.RemoveAll(a => !a.Outcome.Passed);
            training.Improve(way, Tries);
            ways.Add(way);
        }
        // The slower ways stay in reserve.
        return [.. ways.OrderByDescending(w => w[^1].Outcome.Seconds).SelectMany(w => w)];
    }

    bool Play()
    {
        (_stage, _won, _lost) = (0, false, false);
        _record.Clear();
        Pilot? pilot = null;
        for (int now = -1; !_won && !_lost; Game.Frame())
        {
            if (now != _stage && _stage < _stages.Count) pilot = new(_stages[now = _stage][^1].Plan);
            if (Run.GetLevelTimePassed() >= _record.Count * SampleEvery)
                _record.Add(new() { timeInterval = SampleEvery, position = Player.Object.LocalPosition, rotation = Player.camera.Object.LocalRotation, stageNumber = now });
            pilot!.Steer(Player);
        }
        pilot!.LetGo();
        return _won;
    }
}
