using System.Text.Json.Serialization;

namespace Brelvo.Game.MiniGames.Clicker;

/// <summary>A step of a table by level: all of a level counts with the highest step that it has reached.</summary>
public sealed record UpgradeLevelingParameters(
    [property: JsonPropertyName("from")] long MinLevelForThisParameters,
    [property: JsonPropertyName("cost")] double CostUpgrade,
    [property: JsonPropertyName("income")] double IncomeValue)
{
    public static UpgradeLevelingParameters At(IReadOnlyList<UpgradeLevelingParameters> table, long level)
    {
        if (table.Count == 0) throw new InvalidDataException("UpgradeLevelingParameters length equals 0!");
        var found = table[0];
        foreach (var step in table)
            if (step.MinLevelForThisParameters <= level && step.MinLevelForThisParameters > found.MinLevelForThisParameters) found = step;
        return found;
    }
}
