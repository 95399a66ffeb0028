using Brelvo.Game.Items;

namespace Brelvo.Game.MiniGames.Selling;

/// <summary>A cell of the bar.</summary>
/// <param name="Wide">Its share of the bar.</param>
/// <param name="Grows">Its value after each stop.</param>
/// <param name="LosesFrom">After so many stops it ends the game.</param>
public sealed record SellCoefficient(double Value, float Wide, double Grows, int LosesFrom);

/// <summary>What designers say of selling. Prices are for one copy; a sweep takes so many seconds, and each stop makes the next ones slower.</summary>
public sealed record SellingData(
    Dictionary<SkinItemRarity, double> Prices, double Special, double Unique,
    int Rounds, double Sweep, double Slower, SellCoefficient[] Cells)
{
    public static readonly SellingData All = DataFile.Read<SellingData>("minigames/selling.jsonc");

    public double PriceOf(SkinInfo item) => Prices[item.SkinItemRarity] * (item.Unique ? Unique : item.Special ? Special : 1);
}

/// <summary>
/// The game of timing behind a sale: a handle runs over the bar, and each stop multiplies the price by the cell below it. A cell that was
/// used, or whose time is over, ends the game and leaves the price as it is.
/// </summary>
public sealed class SellCoefficientGame(SellingData data)
{
    readonly HashSet<int> _used = [];
    readonly List<double> _stops = [];
    double _way;

    public bool IsPlaying { get; private set; }
    /// <summary>Stops made.</summary>
    public int CurrentLevel { get; private set; }
    /// <summary>What each good one multiplied the price by.</summary>
    public IReadOnlyList<double> Multipliers => _stops;
    public double FinalCoefficient => _stops.Aggregate(1.0, (all, one) => all * one);
    public double StartPrice { get; private set; }
    public double FinalPrice => PriceWith(FinalCoefficient);

    /// <summary>Where the handle is, 0 to 1.</summary>
    public float Handle => (float)(1 - Math.Abs(_way % 2 - 1));

    public double ValueOf(int cell) => data.Cells[cell].Value * Math.Pow(data.Cells[cell].Grows, CurrentLevel);
    public bool IsLose(int cell) => _used.Contains(cell) || CurrentLevel >= data.Cells[cell].LosesFrom;

    /// <summary>What the price becomes with a stop on this cell.</summary>
    public double PriceAfter(int cell) => IsLose(cell) ? FinalPrice : PriceWith(FinalCoefficient * ValueOf(cell));

    /// <summary>Whole coins, so that what is shown is what is paid. With a hair more, as 1.15 is none of a computer's numbers.</summary>
    double PriceWith(double coefficient) => Math.Floor(StartPrice * coefficient + 1e-6);

    /// <summary>What lies there to be sold, before a game.</summary>
    public void UpdateNewItemState(SkinInfo? item, int count)
    {
        if (IsPlaying) return;
        StartPrice = item == null ? 0 : data.PriceOf(item) * count;
        Reset();
    }

    void Reset()
    {
        CurrentLevel = 0;
        _used.Clear();
        _stops.Clear();
    }

    public void StartSelling()
    {
        if (IsPlaying || StartPrice <= 0) return;
        Reset();
        (IsPlaying, _way) = (true, Chance.Range(0, 1f));
        Sounds.Play("Start selling");
    }

    public void Pass(double seconds) { if (IsPlaying) _way += seconds / (data.Sweep * Math.Pow(data.Slower, CurrentLevel)); }

    /// <summary>Stops the handle on this cell. True when that was the last stop.</summary>
    public bool CommitCoefficient(int cell)
    {
        if (!IsPlaying || cell < 0) return false;
        bool loses = IsLose(cell);
        if (!loses) _stops.Add(ValueOf(cell));
        _used.Add(cell);
        CurrentLevel++;
        _way = Chance.Range(0, 1f); // nobody can learn the rhythm
        Sounds.Play("Commit coefficient");
        return !(IsPlaying = !loses && CurrentLevel < data.Rounds);
    }

    /// <summary>Whoever leaves early keeps the price that he has reached.</summary>
    public void FinishGame() => IsPlaying = false;
}
