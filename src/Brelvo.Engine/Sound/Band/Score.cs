namespace Brelvo.Engine.Sound.Band;

/// <summary>One note of a finished score. Places and lengths are sixteenths.</summary>
readonly record struct ScoreNote(int At, int Length, int Note, float Strength, int Player);

sealed record Player(string Name, Part Part, bool IsDrum);

/// <summary>A track written out: every note of every player, in order.</summary>
sealed class Score
{
    public const int Bar = 16;

    public List<Player> Players { get; } = [];
    public List<ScoreNote> Notes { get; } = [];

    /// <summary>How open the band sounds in each sixteenth, 0 to 1.</summary>
    public List<float> Open { get; } = [];

    public int Length => Open.Count;
}
