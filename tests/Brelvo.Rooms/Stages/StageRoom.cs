/*
 * Turns a written choice into the settings of a StageTrial, which then builds and follows the
 * stage. Build cuts off the items after a plus, sorts the remaining words into numbers and names,
 * and adds the world before the trial.
 */
using Brelvo.Game.Level.Design;
using Brelvo.Game.World;

namespace Brelvo.Rooms.Stages;

/// <summary>A stage as the player meets it, and its map.</summary>
public sealed class StageRoom : Room
{
    public override string About =>
        "stage:2/3 plays stage 3 of level 2 and follows its file; stage:2/3/hard, stage:2/3/5 from its fifth surface on, "
        + "stage:2/3/5/40 from 40 % of it, stage:1000/3/end the end of an endless run; bare leaves out the writing; "
        + "stage:2/3+10714+10019 with a knife and gloves";

    public override void Build(Scene scene)
    {
        string[] items = Choice.Split('+');
        // Items count only as a pair, knife and gloves. They are set in a callback before the save
        // is loaded, and the second number serves for both hands and gloves.
        if (items.Length == 3)
            SaveManager.OnBeforeDatabaseLoaded.Add(() =>
                (SaveManager.EQUIPED_SKIN_ID, SaveManager.EQUIPED_HANDS_SKIN_ID, SaveManager.EQUIPED_GLOVES_SKIN_ID) =
                    (int.Parse(items[1]), int.Parse(items[2]), int.Parse(items[2])));
        string[] words = items[0].Split('/', StringSplitOptions.RemoveEmptyEntries);
        // Words that don't begin with a letter must be numbers, and their order alone gives their
        // meaning: 2/3/hard/5/40 is level 2, stage 3, surface 5 and a share of 0.4. Empty words
        // are dropped above, so w[0] exists.
        int[] numbers =
        [
            .. words.Where(w => !char.IsLetter(w[0])).Select(w =>
                int.TryParse(w, out int number) ? number : throw new ArgumentException($"{w} is no number. {About}")),
        ];
        int level = numbers.ElementAtOrDefault(0) is > 0 and var chosen ? chosen : 1;
        string file = LevelFile.Find($"{level}");
        AddWorld(scene, LevelColors.Blue);
        scene.Children.SelectMany(c => c.All<LevelHorizon>()).First().Show(level);
        scene.Add(new SceneObject("Trial")
        {
            Components =
            {
                new StageTrial
                {
                    Level = file,
                    Number = Math.Max(numbers.ElementAtOrDefault(1), 1),
                    From = Math.Max(numbers.ElementAtOrDefault(2), 1),
                    Share = numbers.ElementAtOrDefault(3) / 100f,
                    Version = words.FirstOrDefault(w => char.IsLetter(w[0]) && w != "bare") ?? LevelFile.Normal,
                    Bare = items.Length == 3 || words.Contains("bare"),
                },
            },
        });
    }
}
