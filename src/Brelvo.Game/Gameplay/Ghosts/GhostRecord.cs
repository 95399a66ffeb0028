using System.Globalization;
using System.Text;

namespace Brelvo.Game.Gameplay.Ghosts;

/// <summary>
/// The file of a recorded run: for each stage its samples one after the other, each as place (x, y, z) and look (turn and
/// pitch in degrees).
/// </summary>
public static class GhostRecord
{
    const int Numbers = 5;

    sealed record Written(float Interval, float[][] Stages);

    /// <summary>The designers' run through a level; empty when there is none yet.</summary>
    public static List<GhostPlayer.GhostPlayerTimeState> Read(string levelName)
    {
        string file = File(levelName);
        if (!System.IO.File.Exists(DataFile.PathOf(file))) return [];
        var written = DataFile.Read<Written>(file);
        if (written.Interval <= 0 || written.Stages.Any(s => s.Length % Numbers != 0))
            throw new InvalidDataException($"{file}: a sample has {Numbers} numbers, and its interval is above 0.");
        return [.. written.Stages.SelectMany((numbers, stage) => numbers.Chunk(Numbers).Select(n => new GhostPlayer.GhostPlayerTimeState
        {
            timeInterval = written.Interval,
            position = new(n[0], n[1], n[2]),
            rotation = Compass.Turn(n[3], n[4]),
            stageNumber = stage,
        }))];
    }

    public static void Write(string levelName, IReadOnlyList<GhostPlayer.GhostPlayerTimeState> record)
    {
        var text = new StringBuilder(string.Create(CultureInfo.InvariantCulture, $"{{ \"interval\": {record[0].timeInterval}, \"stages\": ["));
        foreach (var stage in record.GroupBy(s => s.stageNumber))
            text.Append(stage.Key == 0 ? "\n" : ",\n").Append('[').AppendJoin(", ", stage.Select(Sample)).Append(']');
        string path = DataFile.PathOf(File(levelName));
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        System.IO.File.WriteAllText(path, text.Append("\n] }\n").ToString());
    }

    static string Sample(GhostPlayer.GhostPlayerTimeState state)
    {
        var (at, ahead) = (state.position, Vector3.Transform(Vector3.UnitZ, state.rotation));
        return string.Create(CultureInfo.InvariantCulture, $"{at.X:0.##},{at.Y:0.##},{at.Z:0.##},{Compass.Of(ahead):0.#},{Compass.Pitch(ahead):0.#}");
    }

    static string File(string levelName) => $"ghosts/{levelName}.jsonc";
}
