using Brelvo.Game.Items;

namespace Brelvo.Rooms.Interface.Windows;

// The files of data/minigames as records: what the rules may begin with.

/// <summary>The entry with the highest level that is reached counts.</summary>
record LevelStep(long From, double Cost, double Income);
record IncomeModifier(string Counts, float Share, SkinItemRarity Rarity, string Level = "");
record ClickerUpgrade(string Id, string Icon, float Growth, LevelStep[] Steps, bool Click, bool Owned, IncomeModifier[]? Modifiers)
{
    public LevelStep At(long level) => Steps.Last(s => s.From <= level);
    public LevelStep? After(long level) => Steps.FirstOrDefault(s => s.From > level);
    public double Price(int level) => At(level).Cost * Math.Pow(Growth, level);
    public double Income(int level) => At(level).Income * level;
}

record ExperienceStep(long From, double First, double More);
/// <param name="Seconds">Of quick taps, or of a session, after which it is full.</param>
record AscentUpgradeData(string Id, string Icon, int Cost, float Growth, int Most, string Effect, float Least, float Step, int Clicks, float Seconds, float Multiplier, float MultiplierStep, float Chance, float ChanceStep);
record ClickerAdvert(double Least, float IncomeSeconds, float Rest, float Refresh);
record Burst(double From, int Gems, int Radius, float Scale);
record ClickerData(double AscentIncome, ClickerUpgrade[] Upgrades, ExperienceStep[] Experience, AscentUpgradeData[] AscentUpgrades, ClickerAdvert Advert, Burst[] Burst);

record ExchangeData(int Coins, double Price, float Growth);

record LinePiece(int Steps, float Add);
record StakeData(double Step, double Most, double MostWithPass, float StepIncome, float MostIncome, float MostIncomeWithPass, float StepShare, float MostShare, float MostShareWithPass);
record BettingData(float StepsPerSecond, float Start, float Most, float MostWithPass, int LeastSteps, LinePiece[] Pieces, float Point, int Points, float Above, float Rest, Dictionary<string, StakeData> Stakes);

record SellCell(float Value, float Wide, float Grows, int LosesFrom);
record SellingData(Dictionary<SkinItemRarity, float> Prices, float Special, float Unique, int Rounds, float Sweep, float Slower, SellCell[] Cells);

record DepositRate(float Percent, int Stake, bool Pass);
record DepositSlot(string Id, int Seconds, DepositRate[] Rates);
record DepositAdvert(float Percent, float Rest);
record DepositsData(DepositSlot[] Slots, DepositAdvert Advert);
