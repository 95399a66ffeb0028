namespace Brelvo.Game.MiniGames.Deposits;

public enum DepositState { Disabled, Active, Completed }

/// <summary>A rate that can be chosen, and what it takes.</summary>
/// <param name="Pass">Only for owners of the premium pass.</param>
public sealed record DepositRate(float Percent, int Stake, bool Pass)
{
    public bool NeedsPass => Pass && DebugParameters.NeedsPass;
}

/// <summary>
/// Coins that rest for a while and come back as more. Their time runs in the menu as in a level, and stands still while the program is
/// closed. The save knows which rate was chosen by its number in the list.
/// </summary>
public sealed record DepositHandler(string Id, int Seconds, DepositRate[] Rates)
{
    public static readonly GameEvent OnOpenDeposit = new(), OnClaimDeposit = new(), OnPickUpEarlyDeposit = new();

    /// <summary>The rate that the player looks at, before he opens one.</summary>
    int _choice;

    bool IsOpen => SaveDepositValues.DEPOSIT_PASSED_TIME.ContainsKey(Id);
    public DepositState State => !IsOpen ? DepositState.Disabled : PassedTime < Seconds ? DepositState.Active : DepositState.Completed;

    /// <summary>A saved number that says nothing counts as the first rate.</summary>
    public int Choice
    {
        get
        {
            if (!IsOpen) return _choice;
            string? written = SaveDepositValues.DEPOSIT_CHOOSED_INTEREST_RATE.GetValueOrDefault(Id);
            return int.TryParse(written, out int saved) && saved >= 0 && saved < Rates.Length ? saved : 0;
        }
    }
    public DepositRate Rate => Rates[Choice];

    /// <summary>Played since it was opened, and what was added besides.</summary>
    public double PassedTime =>
        SaveDepositValues.DEPOSIT_PASSED_TIME.GetValueOrDefault(Id) + SaveManager.TIME_LEFT
            - SaveDepositValues.DEPOSIT_OPEN_TIME.GetValueOrDefault(Id, SaveManager.TIME_LEFT);
    public float Progress => IsOpen ? (float)Math.Clamp(PassedTime / Seconds, 0, 1) : 0;
    public long IncomeInTheEnd => CalculateIncome(Rate);
    /// <summary>Of the interest, what it has grown by now. Only a ripe deposit pays it.</summary>
    public long CurrentInterest => (long)(Progress * (IncomeInTheEnd - Rate.Stake));

    /// <summary>Stake and interest together. A tenth helps a sum that should be whole over its rounding.</summary>
    public static long CalculateIncome(DepositRate rate) => (long)(rate.Percent / 100.0 * rate.Stake + .1 + rate.Stake);

    public void ChangeInterestRate(int choice) { if (!IsOpen) _choice = choice; }

    public bool OpenDeposit()
    {
        if (IsOpen || Rate.NeedsPass || !CurrencyWallet.IsEnoughMoney(Rate.Stake)) return false;
        SaveDepositValues.DEPOSIT_CHOOSED_INTEREST_RATE[Id] = $"{_choice}";
        SaveDepositValues.DEPOSIT_OPEN_TIME[Id] = SaveManager.TIME_LEFT;
        SaveDepositValues.DEPOSIT_PASSED_TIME[Id] = 0;
        CurrencyWallet.SpendCurrency("deposit", Rate.Stake);
        Sounds.Play("Buy case");
        OnOpenDeposit.Raise();
        return true;
    }

    public bool Claim()
    {
        if (State != DepositState.Completed) return false;
        var (stake, interest) = (Rate.Stake, IncomeInTheEnd - Rate.Stake);
        Close();
        CurrencyWallet.EarnCurrency("deposit", stake, true);
        CurrencyWallet.EarnCurrency("deposit_income", interest, true);
        OnClaimDeposit.Raise();
        return true;
    }

    /// <summary>The whole stake, and no interest.</summary>
    public bool PickUpEarly()
    {
        if (State != DepositState.Active) return false;
        int stake = Rate.Stake;
        Close();
        CurrencyWallet.EarnCurrency("deposit_early", stake, true);
        OnPickUpEarlyDeposit.Raise();
        return true;
    }

    void Close()
    {
        _choice = Choice;
        SaveDepositValues.DEPOSIT_PASSED_TIME.Remove(Id);
    }

    public void SpeedUp(double seconds) { if (IsOpen) SaveDepositValues.DEPOSIT_PASSED_TIME[Id] += seconds; }
}
