namespace Brelvo.Engine.Time;

/// <summary>The easing curves. Data files and saved elements know them by these numbers.</summary>
public enum Ease
{
    None, Linear,
    InSine, OutSine, InOutSine, InQuad, OutQuad, InOutQuad, InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart, InQuint, OutQuint, InOutQuint, InExpo, OutExpo, InOutExpo,
    InCirc, OutCirc, InOutCirc, InElastic, OutElastic, InOutElastic, InBack, OutBack, InOutBack, InBounce, OutBounce, InOutBounce,
}

public static class Easing
{
    /// <summary>The curve's height after <paramref name="time"/> of <paramref name="duration"/>: 0 at the start, 1 at the end.</summary>
    public static float Evaluate(this Ease ease, float time, float duration = 1)
    {
        float t = duration <= 0 ? 1 : Math.Clamp(time / duration, 0, 1);
        if (ease <= Ease.Linear) return t;
        // From InSine on the curves come in threes: in, out, in and out.
        int shape = ((int)ease - 2) / 3;
        return (((int)ease - 2) % 3) switch
        {
            0 => In(shape, t),
            1 => 1 - In(shape, 1 - t),
            _ => t < .5f ? In(shape, 2 * t) / 2 : 1 - In(shape, 2 - 2 * t) / 2,
        };
    }

    static float In(int shape, float t) => shape switch
    {
        0 => 1 - MathF.Cos(t * MathF.PI / 2),
        1 => t * t,
        2 => t * t * t,
        3 => t * t * t * t,
        4 => t * t * t * t * t,
        5 => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1)),
        6 => 1 - MathF.Sqrt(1 - t * t),
        7 => t is <= 0 or >= 1 ? t : -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1.075f) * 2 * MathF.PI / .3f),
        8 => t * t * (2.70158f * t - 1.70158f),
        _ => 1 - Bounce(1 - t),
    };

    static float Bounce(float t) => t switch
    {
        < 1 / 2.75f => 7.5625f * t * t,
        < 2 / 2.75f => 7.5625f * (t -= 1.5f / 2.75f) * t + .75f,
        < 2.5f / 2.75f => 7.5625f * (t -= 2.25f / 2.75f) * t + .9375f,
        _ => 7.5625f * (t -= 2.625f / 2.75f) * t + .984375f,
    };
}
