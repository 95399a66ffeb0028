using Brelvo.Game.Level;
using Brelvo.Game.World;

namespace Brelvo.Rooms.Stages;

/// <summary>A stage as the player meets it, and its map.</summary>
public sealed class StageRoom : Room
{
    public override string About => "stage:2/3 plays stage 3 of level 2 and follows its file; stage:2/3/hard, stage:2/3/5 from its fifth surface on";

    public override void Build(Scene scene)
    {
        string[] words = Choice.Split('/', StringSplitOptions.RemoveEmptyEntries);
        int[] numbers = [.. words.Where(w => w != "hard").Select(w => int.TryParse(w, out int number) ? number : throw new ArgumentException($"{w} is no number. {About}"))];
        int level = numbers.ElementAtOrDefault(0) is > 0 and var chosen ? chosen : 1;
        string file = Directory.GetFiles(DataFile.PathOf("levels"), $"{level:0000}-*").FirstOrDefault() ?? throw new ArgumentException($"There is no level {level}.");
        AddWorld(scene, LevelColors.Blue);
        scene.Add(new SceneObject("Trial")
        {
            Components =
            {
                new StageTrial
                {
                    Level = $"levels/{Path.GetFileName(file)}",
                    Number = Math.Max(numbers.ElementAtOrDefault(1), 1),
                    From = Math.Max(numbers.ElementAtOrDefault(2), 1),
                    Mode = words.Contains("hard") ? LevelMode.Hard : LevelMode.Simple,
                },
            },
        });
    }
}
