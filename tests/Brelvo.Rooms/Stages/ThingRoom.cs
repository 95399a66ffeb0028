/*
 * Lets one stage from a file of samples be ridden by name, through a StageTrial without map and
 * title. The same file supplies the names listed in About, so a stage added there can be chosen at
 * once.
 */
using Brelvo.Game.Level.Design;

namespace Brelvo.Rooms.Stages;

/// <summary>One thing of a stage at work, on a short road of its own.</summary>
public sealed class ThingRoom : Room
{
    const string File = "../tests/Brelvo.Rooms/Stages/things.jsonc";

    static StageDesign[] Things => LevelFile.Read(File, LevelFile.Normal).Stages;

    public override string About =>
        $"one thing of a stage at work, ridden at real speed; thing:NAME/70 from 70 % of the road. {string.Join(", ", Things.Select(t => t.Name))}";

    public override void Build(Scene scene)
    {
        string[] words = Choice.Split('/');
        // An unknown name gives -1, which is raised to 0 and so shows the first thing. StageTrial
        // counts from 1, hence the 1 added below.
        int number = Array.FindIndex(Things, t => t.Name == words[0]);
        AddWorld(scene, Things[Math.Max(number, 0)].Color);
        scene.Add(new SceneObject("Trial")
        {
            Components =
            {
                new StageTrial
                {
                    Level = File, Number = Math.Max(number, 0) + 1, Share = words.Length > 1 ? int.Parse(words[1]) / 100f : 0, Bare = true,
                },
            },
        });
    }
}
