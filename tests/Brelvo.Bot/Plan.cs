namespace Brelvo.Bot;

/// <summary>What a player has in mind for one surface.</summary>
/// <param name="Height">How far up the face he rides: 0 the middle, 1 the ridge. On his way to a pad: how late he brakes.</param>
/// <param name="Jump">Seconds for which he holds the jump key when he leaves it; none when negative.</param>
readonly record struct Move(float Height, float Jump)
{
    public static readonly Move Usual = new(.1f, -1);
}

/// <summary>What a player has in mind for a stage. He never changes a plan that works without a reason.</summary>
sealed record Plan(Route Route, Move[] Moves)
{
    static readonly float[] Heights = [-.35f, -.1f, .1f, .3f, .5f, .75f], Jumps = [-1, -1, .05f, .2f, .45f];

    public Plan(Route route) : this(route, [.. route.Tracks.Select(_ => Move.Usual)]) { }

    public Plan With(int surface, Func<Move, Move> change)
    {
        var moves = (Move[])Moves.Clone();
        moves[surface] = change(moves[surface]);
        return new(Route, moves);
    }

    /// <summary>The same but for one surface, between these two.</summary>
    public Plan Change(Random dice, int from, int to)
    {
        int i = dice.Next(Math.Max(from, 0), Math.Min(to, Moves.Length - 1) + 1);
        return dice.Next(2) == 0 ? With(i, m => m with { Height = Heights[dice.Next(Heights.Length)] }) : With(i, m => m with { Jump = Jumps[dice.Next(Jumps.Length)] });
    }
}
