namespace Brelvo.Engine;

/// <summary>The dice for everything that is left to chance. Who needs the same throws again seeds them first.</summary>
public static class Chance
{
    static Random _dice = new();

    public static void Seed(int seed) => _dice = new(seed);

    /// <summary>A whole number from the first to just below the second.</summary>
    public static int Range(int from, int below) => _dice.Next(from, below);
    public static float Range(float from, float to) => from + (to - from) * _dice.NextSingle();

    public static T Pick<T>(IReadOnlyList<T> choices) => choices[_dice.Next(choices.Count)];
}
