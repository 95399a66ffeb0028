/*
 * Measures the processor time that a frame takes in the harbour and in some level stages, then
 * prints it and quits. Measure builds all stages first and keeps them inactive. It then goes
 * through them in rounds, one active at a time, and turns a camera at chosen places of each. The
 * samples gather in _times under the name of the stage until the summary reads them.
 */
using System.Collections;
using Brelvo.Game.Hub;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Level.Stages;
using Brelvo.Game.World;

namespace Brelvo.Rooms;

/// <summary>Stages and the harbour in turn, in one run, so that a slow machine is slow for both.</summary>
public sealed class HubCostRoom : Room
{
    public override string About => "what the harbour costs to draw, beside full stages of levels and a ramp that fills the picture (prints it and ends)";

    public override void Build(Scene scene)
    {
        AddWorld(scene, LevelColors.LightBlue);
        scene.Add(new SceneObject("Measure") { Components = { new Measure() } });
    }

    sealed class Measure : Component
    {
        /// <summary>Where the camera stands, and the headings through which it turns.</summary>
        readonly record struct Look(Vector3 Point, float From = 0, float Step = 360f / Turns);

        /// <summary>
        /// With the default step a place is seen in 16 frames of 22.5 degrees each, a full circle.
        /// </summary>
        const int Turns = 16;

        readonly SceneObject _eye = new("Camera")
        {
            Components = { new Camera { FieldOfView = 80, Effects = new() { Contrast = .35f, Saturation = 1.08f, Vignette = .55f } } },
        };
        readonly Dictionary<string, List<double>> _times = [];

        protected override void OnStart() => Run(All());

        IEnumerator All()
        {
            Object.Add(_eye);
            // Lifts the limit on frames, so that the run does not wait between them.
            Application.FrameLimit = 0;
            // Owns each upgrade, so that the harbour is measured full.
            SavePolygonValues.BOUGHT_UPGRADES_ID = [.. UpgradeInfo.All.Select(u => u.Id)];
            Object.Add(new SceneObject("Levels") { Components = { new LevelsHandler() } });
            List<(string Name, SceneObject Root, Look[] Places)> all =
                [("hub", HubStage.Build(), [.. HubPlan.Islands.Where(i => i.Name != HubPlan.Lee).Select(i => new Look(i.At(.25f, 0, 2).Point))])];
            foreach (var (file, stage) in ((string, int)[])[("2001-bhop-easy-1", 0), ("0002-surf-easy-1", 2), ("0012-surf-hard-4", 1)])
            {
                var way = Road(file, stage);
                // Spreads six places evenly from the start of the road: with 31 surfaces they are
                // 0, 5, 10, 15, 20 and 25. The last surface is not reached.
                Look[] places = [.. Enumerable.Range(0, 6).Select(i => new Look(way[i * (way.Count - 1) / 6].At(.3f, 0, 2).Point))];
                all.Add(($"{file}/{stage + 1}", StageAssembler.Build($"levels/{file}.jsonc", stage), places));
            }
            const string ring = "3004-challenge-4";
            all.Add(($"{ring}, aside", StageAssembler.Build($"levels/{ring}.jsonc", 0), [.. Road(ring, 0).Where(s => s.IsRamp).Take(6).Select(AtTheSlope)]));
            foreach (var (_, root, _) in all)
            {
                root.All<Stage>().First().Initialize(LevelMode.Simple, initMoneyCases: true, gameplayActivateStage: false);
                Object.Add(root);
                // Inactive until its turn, or the stages would be drawn on top of each other and
                // share their cost.
                root.SetActive(false);
            }
            // Work done, not time passed: others use this machine too.
            var before = TimeSpan.Zero;
            // Going round all stages five times, instead of staying at one, spreads a slow spell
            // of the machine over all of them.
            for (int round = 0; round < 5; round++)
                foreach (var (name, root, places) in all)
                {
                    root.SetActive(true);
                    foreach (var stage in root.All<Stage>()) stage.Object.SetActive(true);
                    for (int place = 0; place < places.Length; place++)
                    {
                        _eye.LocalPosition = places[place].Point;
                        for (int i = 0; i < Turns; i++)
                        {
                            _eye.LocalRotation = Compass.Turn(places[place].From + i * places[place].Step, 4);
                            // The clock starts after the first frame at a new place, which leaves
                            // out the work of arriving there. The 15 frames that follow are why
                            // the sum is divided by Turns - 1.
                            if (i == 1) before = Environment.CpuUsage.TotalTime;
                            yield return null;
                        }
                        // Round 0 only warms up; rounds 1 to 4 leave four samples for each place.
                        if (round > 0) _times.TryAdd(name, []);
                        if (round > 0) _times[name].Add((Environment.CpuUsage.TotalTime - before).TotalMilliseconds / (Turns - 1));
                    }
                    root.SetActive(false);
                }
            foreach (var (name, times) in _times)
            {
                // Relies on six places per stage: the samples of place 2 then stand at 2, 8, 14
                // and 20. Of the four in order it takes the second smallest, so one lucky or a few
                // disturbed rounds do not count.
                double[] places = [.. Enumerable.Range(0, 6).Select(p => times.Where((_, i) => i % 6 == p).Order().ElementAt(1))];
                Console.WriteLine($"COST {name,-25} {places.Average():F1} ms of work a frame, {places.Max():F1} ms at the worst place");
            }
            Application.Quit();
        }

        static IReadOnlyList<Surface> Road(string file, int stage) =>
            CoursePlanner.Plan(LevelFile.Read($"levels/{file}.jsonc", hard: false).Stages[stage])[0].Road;

        /// <summary>On the ramp and turned to its ridge, so that its face fills the picture.</summary>
        static Look AtTheSlope(Surface ramp)
        {
            // A small step keeps the slope in view: the 16 frames go from 24 degrees before the
            // middle heading to 21 after it.
            const float step = 3;
            var (point, heading) = ramp.At(.5f, 0, 2);
            return new(point, heading + 90 * (int)ramp.High - step * Turns / 2, step);
        }
    }
}
