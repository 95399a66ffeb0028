/*
 * Drives the game as one long coroutine: first level, menu, full level, racers, a fight, the menu
 * again and at last a bare scene. Each step loads or builds something, lets Draw fill the frame
 * times and _garbage, and puts figures into _lines through Say. The order matters, since every
 * Draw overwrites the figures of the one before and the full level's median is needed again at the
 * end. All lines are printed together just before the program quits.
 */
using System.Collections;
using System.Diagnostics;
using Brelvo.Engine.Desktop;
using Brelvo.Game.Gameplay.Turrets;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Stages;
using Brelvo.Rooms;

namespace Brelvo.Bench;

/// <summary>Goes through the real game and prints what it costs, each figure beside its budget.</summary>
sealed class Measure : Component
{
    const string FullLevel = "2001-bhop-easy-1";
    const int Frames = 300, Pieces = 300, Turrets = 20, Bullets = 200;

    readonly List<string> _lines = [];
    /// <summary>
    /// Bytes per measured frame. All sorts it in place to find the median, so it must be sorted
    /// again after each Draw.
    /// </summary>
    readonly long[] _garbage = new long[Frames];

    protected override void OnStart() => Run(All());

    IEnumerator All()
    {
        yield return Wait.EndOfFrame;
        Say("start to first frame", (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds, 1, "s");

        // A new player is led into a first level; from there to the menu and into a full one.
        yield return Loaded();
        SaveSettingsValues.NEW_NPA = 1; // asked about adverts already: no window lies over the play
        SceneLoader.Instance!.LoadMenu();
        yield return Loaded();
        // Started before the level is looked up, so the search counts as loading time too.
        var clock = Stopwatch.StartNew();
        var level = LevelsHandler.Instance!.AllLevelsInfo.First(l => l.StageReferences.Any(s => s.Contains(FullLevel)));
        SceneLoader.Instance!.LoadLevel(level, false, true);
        yield return Loaded();
        Say("menu to level", clock.Elapsed.TotalSeconds, 1, "s");

        SaveSettingsValues.CONTROL_TYPE = 2; // he stands until somebody steers
        yield return Wait.RealSeconds(12); // until the compiler and the driver are done with what is new
        yield return Draw();
        // Kept for the comparison with the bare scene, because the next Draw forgets these frame
        // times.
        double full = FrameTimes.Under(.5);
        Say("frame, median", full, 16, "ms");
        Say("frame, 99 of 100 under", FrameTimes.Under(.99), 33, "ms");
        Array.Sort(_garbage);
        Say("garbage, median frame", _garbage[Frames / 2], 0, "bytes");
        Say("memory", Environment.WorkingSet / 1e6, 350, "MB");

        var racers = new RacersInView();
        var others = Scenes.Current.Add(new SceneObject("Racers") { Components = { racers } });
        yield return racers.Measure();
        Say("more work for ten racers in view", racers.More, 10, "%");
        // Taken away again, so that the fight is measured without the racers.
        others.Destroy();

        AddFight();
        yield return Draw();
        Say($"with {Turrets} turrets, {Bullets} bullets", FrameTimes.Under(.5), 16, "ms");
        Array.Sort(_garbage);
        Say("garbage there, median frame", _garbage[Frames / 2], 0, "bytes");

        clock.Restart();
        SceneLoader.Instance!.LoadMenu();
        yield return Loaded();
        Say("level to menu", clock.Elapsed.TotalSeconds, 1, "s");
        yield return Wait.RealSeconds(6);
        yield return Draw();
        Say("menu, median", FrameTimes.Under(.5), 16, "ms");
        Array.Sort(_garbage);
        Say("garbage there, median frame", _garbage[Frames / 2], 0, "bytes");

        Scenes.Open(BareScene.Build());
        yield return Draw();
        Say("bare scene, median", FrameTimes.Under(.5), null, "ms");
        // A ratio says more than milliseconds when machines differ: 8 ms here against 2 ms for the
        // bare scene gives 4 times.
        Say("frame to bare scene", full / FrameTimes.Under(.5), null, "times");
        Say($"{Pieces} pieces of stages built", BuildStages(), 16, "ms");
        Console.WriteLine(string.Join('\n', ["", .. _lines]));
        Application.Quit();
    }

    /// <summary>Guns all around that take aim at the player, and bullets that pass over his head.</summary>
    static void AddFight()
    {
        var player = LevelController.Instance!.GetPlayerController().GetTransform().Position;
        for (int i = 0; i < Turrets; i++)
        {
            // Twenty guns stand 18 degrees apart on a circle of 60 around the player, 8 above him.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Turrets);
            var gun = Scenes.Current.Add(TurretTemplate.Build(new() { Range = 200, Every = 1000, Lead = 1 }));
            gun.Position = player + new Vector3(sin * 60, 8, cos * 60);
        }
        for (int i = 0; i < Bullets; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Bullets);
            // The way is at right angles to the line from the player, so bullets start along the
            // circle and not towards him; i % 10 spreads them over heights from 15 to 24.
            BulletPool.Instance!.Spawn(player + new Vector3(sin * 40, 15 + i % 10, cos * 40), new(cos, 0, -sin), 5, 100);
        }
    }

    static IEnumerator Loaded()
    {
        bool done = false;
        void Done() => done = true;
        // Yield this right after a load was asked for: an event raised before the handler is added
        // goes unseen, and the wait would go on.
        SceneLoader.OnUILoadingSceneDisabled.Add(Done);
        yield return Wait.For(() => done);
        SceneLoader.OnUILoadingSceneDisabled.Remove(Done);
    }

    /// <summary>Looks around for some frames, as fast as they come.</summary>
    IEnumerator Draw()
    {
        Application.FrameLimit = 0;
        // Thirty frames go by unmeasured, then Forget drops their times, so that the figures cover
        // just the frames of the loop below.
        for (int i = 0; i < 30; i++) yield return null;
        FrameTimes.Forget();
        for (int i = 0; i < Frames; i++)
        {
            Devices.Move(Axes.Mouse, new(10, 0));
            // The coroutine goes on one frame later, so the difference is what this thread
            // allocated in a whole frame, with the view turning all the while.
            long before = GC.GetAllocatedBytesForCurrentThread();
            yield return null;
            _garbage[i] = GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }

    /// <summary>Milliseconds for so many pieces, taken over the stages of several levels.</summary>
    static double BuildStages()
    {
        double time = 0;
        int pieces = 0;
        foreach (string address in AssetCatalogue.All.Templates.Where(t => t.Contains("/stage ")).Take(40).ToList())
        {
            var root = AssetCatalogue.All.Find<SceneObject>(address)!();
            Scenes.Current.Add(root);
            var clock = Stopwatch.StartNew();
            // Only Initialize is timed; making the root, counting its pieces and destroying it
            // stay outside.
            root.Get<Stage>()!.Initialize(LevelMode.Simple, true, false);
            time += clock.Elapsed.TotalMilliseconds;
            pieces += root.All<StageBuildObject>().Count();
            root.DestroyNow();
        }
        // Scaled to a fixed number of pieces: 20 ms for 600 pieces becomes 20 * 300 / 600 = 10 ms.
        return time * Pieces / pieces;
    }

    /// <summary>
    /// Without a budget the comparison with null is false, so such a line is never marked as over.
    /// </summary>
    void Say(string what, double value, double? budget, string unit) =>
        _lines.Add($"{what,-32}{value,10:0.0} {unit,-6}{(budget == null ? "" : $"budget {budget}")}{(value > budget ? "   OVER" : "")}");
}
