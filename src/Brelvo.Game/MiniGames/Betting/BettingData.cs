namespace Brelvo.Game.MiniGames.Betting;

/// <summary>A piece of the line: so many steps, each adding so much to the multiplier.</summary>
public sealed record StonksChartDirectionData(int Steps, double Add);

/// <summary>
/// How a stake grows, and how far. Besides the plain amounts it may follow the clicker's income, in seconds, and all ascent levels ever
/// banked, as a share.
/// </summary>
public sealed record StakeData(
    double Step, double Most, double MostWithPass, double StepIncome, double MostIncome,
    double MostIncomeWithPass, double StepShare, double MostShare, double MostShareWithPass);

/// <summary>What designers say of the betting game. Times are seconds.</summary>
/// <param name="Most">The highest multiplier.</param>
/// <param name="Point">Between two points of the drawn line.</param>
/// <param name="Rest">After a game, until the next can begin.</param>
public sealed record BettingData(
    int StepsPerSecond, double Start, double Most, double MostWithPass, int LeastSteps,
    StonksChartDirectionData[] Pieces, double Point, float Rest, Dictionary<CurrencyType, StakeData> Stakes)
{
    public static readonly BettingData All = DataFile.Read<BettingData>("minigames/betting.jsonc");
}
