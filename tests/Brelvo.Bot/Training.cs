namespace Brelvo.Bot;

/// <summary>A plan, and what came of it.</summary>
readonly record struct Attempt(Plan Plan, Outcome Outcome);

/// <summary>A player who tries a stage again and again.</summary>
sealed class Training(Trial trial, float speed)
{
    readonly Random _dice = new(1);

    public int Tries { get; private set; }

    /// <summary>Until he gets through, thinking again about the last surfaces before each fall. His progress, the best attempt last.</summary>
    public List<Attempt> Pass(Route route, int mostTries)
    {
        List<Attempt> best = [Try(new(route))];
        while (!best[^1].Outcome.Passed && Tries < mostTries)
        {
            var (plan, end) = best[^1];
            var next = Try(plan.Change(_dice, end.Surface - 2, end.Surface + 1));
            if (next.Outcome.Passed || next.Outcome.Surface >= end.Surface) best.Add(next);
        }
        return best;
    }

    /// <summary>
    /// Then he does what good players do wherever it makes him faster, surface by surface: rides on the lane, jumps at the
    /// end. After that he changes one thing at a time for a while.
    /// </summary>
    public void Improve(List<Attempt> best, int tries)
    {
        for (int i = 0; i < best[^1].Plan.Moves.Length; i++)
            foreach (var skill in (Func<Move, Move>[])[m => m with { Height = .5f }, m => m with { Jump = .05f }, m => m with { Jump = .2f }])
                Keep(best, best[^1].Plan.With(i, skill));
        for (int i = 0; i < tries; i++) Keep(best, best[^1].Plan.Change(_dice, 0, int.MaxValue));
    }

    void Keep(List<Attempt> best, Plan plan)
    {
        var next = Try(plan);
        if (next.Outcome.Passed && next.Outcome.Seconds < best[^1].Outcome.Seconds) best.Add(next);
    }

    Attempt Try(Plan plan)
    {
        Tries++;
        return new(plan, trial.Run(plan, speed));
    }
}
