namespace Brelvo.Game.Hub.Look;

/// <summary>
/// How an ornament lives: it stands still, turns a little in the wind, turns for ever, hangs and swings, floats, flies around, or bursts
/// again and again.
/// </summary>
public enum Motion { None, Sway, Spin, Swing, Float, Fly, Burst }

/// <summary>Moves ornaments gently while somebody is near enough to see it.</summary>
sealed class Stir : Component
{
    Matrix4x4[] _rest = [];

    public required InstancedRenderer Many { get; init; }
    public Motion How { get; init; }
    /// <summary>The middle of what flies.</summary>
    public Vector3 Around { get; init; }
    public float Reach { get; init; }

    protected override void OnAwake() => _rest = [.. Many.Places];

    protected override void OnUpdate()
    {
        if (Camera.Main is not { } camera || Vector3.Distance(camera.View.Eye, Around) > Reach) return;
        float now = (float)(Clock.Now % 3600);
        for (int i = 0; i < _rest.Length; i++) Many.Places[i] = Moved(_rest[i], now, i);
    }

    Matrix4x4 Moved(in Matrix4x4 rest, float now, int i)
    {
        float own = now + i * 1.7f;
        switch (How)
        {
            case Motion.Sway: return Matrix4x4.CreateRotationY(.28f * MathF.Sin(own * .7f) + .1f * MathF.Sin(own * 1.9f)) * rest;
            case Motion.Spin: return Matrix4x4.CreateRotationZ(own * 1.6f) * rest;
            case Motion.Swing: return Matrix4x4.CreateRotationX(.16f * MathF.Sin(own * 1.3f)) * rest;
            case Motion.Float: return rest * Matrix4x4.CreateTranslation(.3f * MathF.Sin(own * .5f), .35f * MathF.Sin(own * .8f), .3f * MathF.Cos(own * .4f));
            case Motion.Fly: // the larger, the slower
                float size = rest.GreatestScale();
                var place = Matrix4x4.CreateScale(1, .5f + .8f * MathF.Abs(MathF.Sin(own * 3 / size)), 1) * rest * Matrix4x4.CreateTranslation(-Around);
                return place * Matrix4x4.CreateRotationY(now * .3f / size)
                    * Matrix4x4.CreateTranslation(Around + new Vector3(0, MathF.Sin(own * .6f / size) * size * .5f, 0));
            case Motion.Burst: // opens in a blink, and goes out while it sinks
                float at = own % 7;
                return at > 2.4f
                    ? Matrix4x4.CreateScale(0) * rest
                    : Matrix4x4.CreateScale((1 - MathF.Exp(-at * 6)) * MathF.Min(1, (2.4f - at) * .8f))
                        * rest * Matrix4x4.CreateTranslation(0, -at * at * .7f, 0);
            default: return rest;
        }
    }
}
