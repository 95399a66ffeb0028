namespace Brelvo.Bot;

/// <summary>What a player has in mind for one surface.</summary>
/// <param name="Height">How far up the face he rides: 0 the middle, 1 the ridge. On his way to a pad: how late he brakes.</param>
/// <param name="Jump">Seconds for which he holds the jump key when he leaves it; none when negative.</param>
/// <param name="Knife">Whether he uses the borrowed knife when he leaves it.</param>
readonly record struct Move(float Height, float Jump, bool Knife = false)
{
    public static readonly Move Usual = new(.1f, -1);
}

/// <summary>How well somebody plays: steps until he reacts, degrees by which he looks wrong, and seconds by which he sees a bend too late.</summary>
readonly record struct Hand(int Delay, float Error, int Seed, float Late = 0)
{
    public static Hand Newcomer(int seed) => new(10, 5, seed, .3f);
    public static Hand Beginner(int seed) => new(4, 4, seed);
    public static Hand Good(int seed) => new(3, 2.5f, seed);
}

/// <summary>What a player has in mind for a stage. He never changes a plan that works without a reason.</summary>
sealed record Plan(Route Route, Move[] Moves)
{
    static readonly float[] Heights = [-.35f, -.1f, .1f, .3f, .5f, .75f], Jumps = [-1, -1, .05f, .2f, .45f];

    public Plan(Route route) : this(route, [.. route.Tracks.Select((_, i) => new Move(Move.Usual.Height, -1, route.HasKnives && route.NeedsHelp(i)))]) { }

    public Plan With(int surface, Func<Move, Move> change)
    {
        var moves = (Move[])Moves.Clone();
        moves[surface] = change(moves[surface]);
        return new(Route, moves);
    }

    /// <summary>The same but for one surface, between these two.</summary>
    public Plan Change(Random dice, int from, int to)
    {
        int i = dice.Next(Math.Max(from, 0), Math.Min(to, Moves.Length - 1) + 1), what = dice.Next(6);
        if (what == 0 && Route.HasKnives) return With(i, m => m with { Knife = !m.Knife });
        return what < 3 ? With(i, m => m with { Height = Heights[dice.Next(Heights.Length)] }) : With(i, m => m with { Jump = Jumps[dice.Next(Jumps.Length)] });
    }
}
