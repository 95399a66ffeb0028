namespace Brelvo.Game.MiniGames.Betting;

/// <summary>
/// The betting game. A multiplier follows a line of random pieces, at the same pace on every computer. The player takes his stakes out
/// at any moment; at the line's end they come by themselves, and below zero they are lost.
/// </summary>
public sealed class StonksHandler(params StonksBetCalculator[] stakes)
{
    readonly List<StonksChartDirectionData> _currentDirectionDatas = [];
    int _piece, _step;
    double _owed, _most;

    static BettingData Data => BettingData.All;

    public IReadOnlyList<StonksBetCalculator> Stakes => stakes;
    public bool IsRunning { get; private set; }
    public double Multiplier { get; private set; }
    public int StepsLeft { get; private set; }
    public int StepsDone { get; private set; }
    public double TimeLeft => (double)StepsLeft / Data.StepsPerSecond;

    /// <summary>The line has gone on by one step.</summary>
    public Action? OnStep { get; set; }
    public Action? OnEnd { get; set; }

    public bool StartStonks()
    {
        if (IsRunning || !stakes.All(s => s.CanSpend)) return false;
        foreach (var stake in stakes) stake.Spend();
        InitializeDirectionDatas();
        (IsRunning, Multiplier, _most) = (true, Data.Start, SaveManager.IS_PREMIUM_BOUGHT ? Data.MostWithPass : Data.Most);
        MenuEventsManager.StartStonks();
        Sounds.Play("Stonks start");
        return true;
    }

    void InitializeDirectionDatas()
    {
        _currentDirectionDatas.Clear();
        (_piece, _step, _owed, StepsDone, StepsLeft) = (0, 0, 0, 0, 0);
        while (StepsLeft < Data.LeastSteps)
        {
            _currentDirectionDatas.Add(Chance.Pick(Data.Pieces));
            StepsLeft += _currentDirectionDatas[^1].Steps;
        }
    }

    public void Pass(double seconds)
    {
        for (_owed += seconds * Data.StepsPerSecond; IsRunning && _owed >= 1; _owed--) Step();
    }

    void Step()
    {
        var piece = _currentDirectionDatas[_piece];
        double next = Multiplier + piece.Add;
        Multiplier = Math.Clamp(next, 0, _most);
        if (++_step == piece.Steps) (_piece, _step) = (_piece + 1, 0);
        StepsDone++;
        StepsLeft--;
        OnStep?.Invoke();
        if (next < 0 || StepsLeft == 0) StopStonks();
    }

    /// <summary>Pays at the multiplier of this moment, once.</summary>
    public void StopStonks()
    {
        if (!IsRunning) return;
        IsRunning = false;
        foreach (var stake in stakes) stake.Earn(Multiplier);
        foreach (var stake in stakes) stake.UpdateBet();
        Sounds.Play(Multiplier >= 1 ? "Stonks win" : "Stonks lose");
        MenuEventsManager.StopStonks((float)Multiplier);
        OnEnd?.Invoke();
    }
}
