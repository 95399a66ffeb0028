namespace Brelvo.Game.Multiplayer.Racers;

/// <summary>
/// Where somebody was a tenth of a second ago, by his own clock. So he moves evenly at any frame rate, and late or lost messages
/// aren't seen.
/// </summary>
sealed class SmoothWay
{
    internal const float Late = .1f;
    /// <summary>For so long he goes on as he did when nothing more is heard.</summary>
    const float Blind = .1f;
    /// <summary>A line that has become slower or quicker is followed gently. After a longer silence he is where he is.</summary>
    const float Silence = .5f;
    /// <summary>Metres between two messages that nobody runs: he was put there.</summary>
    internal const float Jump = 40;

    readonly record struct Step(float Time, Vector3 Place, Quaternion Look);

    readonly List<Step> _steps = [];
    float _time;

    public void Hear(float time, Vector3 place, Quaternion look)
    {
        if (_steps.Count == 0 || time > _steps[^1].Time) _steps.Add(new(time, place, look));
    }

    /// <param name="seconds">Since the last look.</param>
    public (Vector3 Place, Quaternion Look) Go(float seconds)
    {
        _time += seconds;
        float behind = _steps[^1].Time - Late - _time;
        _time += MathF.Abs(behind) > Silence ? behind : behind * MathF.Min(seconds, 1);
        while (_steps.Count > 2 && _steps[1].Time <= _time) _steps.RemoveAt(0);
        var (from, to) = (_steps[0], _steps[Math.Min(1, _steps.Count - 1)]);
        if (from == to) return (to.Place, to.Look);
        if (Vector3.Distance(from.Place, to.Place) > Jump) return _time < to.Time ? (from.Place, from.Look) : (to.Place, to.Look);
        float share = Math.Clamp(_time - from.Time, 0, to.Time + Blind - from.Time) / (to.Time - from.Time);
        return (Vector3.Lerp(from.Place, to.Place, share), Quaternion.Slerp(from.Look, to.Look, MathF.Min(share, 1)));
    }
}
