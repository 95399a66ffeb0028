/*
 * Holds the settings of the exchange, betting, selling and deposit games as plain records without
 * behaviour. ExchangeData, BettingData, SellingData and DepositsData are the outer ones, and the
 * rest are nested in them.
 */
using Brelvo.Game.Items;

namespace Brelvo.Rooms.Interface.Windows;

// The files of data/minigames as records: what the rules may begin with.

record ExchangeData(int Coins, double Price, float Growth);

record LinePiece(int Steps, float Add);
record StakeData(double Step, double Most, double MostWithPass, float StepIncome, float MostIncome, float MostIncomeWithPass, float StepShare, float MostShare, float MostShareWithPass);
/// <summary>
/// Equality compares arrays and dictionaries by reference, so two of these with the same content
/// but separate Pieces or Stakes are not equal.
/// </summary>
record BettingData(float StepsPerSecond, float Start, float Most, float MostWithPass, int LeastSteps, LinePiece[] Pieces, float Point, int Points, float Above, float Rest, Dictionary<string, StakeData> Stakes);

record SellCell(float Value, float Wide, float Grows, int LosesFrom);
/// <summary>
/// Reading Prices by index throws for a rarity that has no entry.
/// </summary>
record SellingData(Dictionary<SkinItemRarity, float> Prices, float Special, float Unique, int Rounds, float Sweep, float Slower, SellCell[] Cells);

record DepositRate(float Percent, int Stake, bool Pass);
record DepositSlot(string Id, int Seconds, DepositRate[] Rates);
record DepositAdvert(float Percent, float Rest);
record DepositsData(DepositSlot[] Slots, DepositAdvert Advert);
