/*
 * Compares what the platform patterns of one type cost in processor time. PatternsRoom lays out
 * the scene with the first pattern, and a Timing component then swaps the material on its pieces.
 * Its coroutine takes one sample for each pattern in each round, so that a slow spell spreads over
 * the patterns instead of hitting one. At the end it prints the medians and quits the application.
 */
using System.Collections;
using Brelvo.Game.World;

namespace Brelvo.Rooms;

public sealed class PatternCostsRoom : Room
{
    public override string About => "pattern-costs:surf times all patterns in turn, again and again, and prints their frames beside the first one's";

    public override void Build(Scene scene)
    {
        var kind = Choice == "bhop" ? PlatformType.Bhop : PlatformType.Surf;
        var patterns = PlatformPattern.All.Where(p => p.Type == kind).ToArray();
        new PatternsRoom { Choice = patterns[0].Key }.Build(scene);
        scene.Add(new SceneObject("Clock") { Components = { new Timing { Patterns = patterns } } });
    }

    /// <summary>
    /// Changes the pattern every few frames and counts the processor's time: other programs hardly disturb it. With a graphics
    /// card it says nothing.
    /// </summary>
    sealed class Timing : Component
    {
        const int Rounds = 14, Settle = 2, Frames = 4;

        public required PlatformPattern[] Patterns { get; init; }

        protected override void OnStart() => Run(All());

        IEnumerator All()
        {
            Application.FrameLimit = 0;
            // PatternsRoom gives its pieces this name; with another one none would be found and no
            // pattern would change.
            var pieces = Scenes.Current.Children.SelectMany(c => c.All<MeshRenderer>()).Where(r => r.Object.Name == "Piece").ToArray();
            var times = Patterns.Select(_ => new List<double>()).ToArray();
            // Round -1 only warms up: its samples are dropped, and 14 remain for each pattern.
            for (int round = -1; round < Rounds; round++)
                for (int i = 0; i < Patterns.Length; i++)
                {
                    foreach (var piece in pieces) piece.Material = Patterns[i].Material(LevelColors.Blue);
                    // The frames just after a change, and those while textures are painted, stay
                    // outside the measured span.
                    for (int frame = 0; frame < Settle; frame++) yield return null;
                    while (Texture.AreBeingPainted) yield return null;
                    var before = Environment.CpuUsage.TotalTime;
                    for (int frame = 0; frame < Frames; frame++) yield return null;
                    if (round >= 0) times[i].Add((Environment.CpuUsage.TotalTime - before).TotalMilliseconds / Frames);
                }
            // Of 14 sorted samples this takes index 7, the upper of the two in the middle.
            double Median(int pattern) => times[pattern].Order().ElementAt(Rounds / 2);
            for (int i = 0; i < Patterns.Length; i++)
                Console.WriteLine(
                    $"{Patterns[i].Key,-12}{Median(i),7:0.0} ms of processor time a frame, {Median(i) / Median(0):0.00} times the first");
            Application.Quit();
        }
    }
}
