namespace Brelvo.Game.Core.Saves;

/// <summary>The finished runs of one level on this computer: the best of them, and the place that the last one took.</summary>
public sealed class LevelRuns
{
    /// <param name="Value">Milliseconds, or the stages of an endless run.</param>
    public readonly record struct Run(long Value, DateTime Utc);

    public List<Run> Best { get; set; } = [];
    /// <summary>0 when it wasn't among the best.</summary>
    public int LastPlace { get; set; }
    /// <summary>Of all runs.</summary>
    public int Count { get; set; }
}
