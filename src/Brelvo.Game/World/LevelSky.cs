namespace Brelvo.Game.World;

/// <summary>What a level's player sees around him wherever he looks.</summary>
public sealed record LevelSky(int Level, string Sky, Landmarks.Landmark[] Landmarks)
{
    static LevelSky[]? _all;

    public static IReadOnlyList<LevelSky> All => _all ??= DataFile.Read<LevelSky[]>("look/level-skies.jsonc");

    /// <summary>Both versions of a level share theirs. One that is not listed takes that of the last one before it.</summary>
    public static LevelSky Of(int level) =>
        All.FirstOrDefault(s => s.Level == level) ?? All.FirstOrDefault(s => s.Level == level - LevelNumbers.Hard)
            ?? All.Where(s => s.Level <= level).MaxBy(s => s.Level) ?? All[0];
}
