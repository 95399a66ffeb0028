using Brelvo.Engine.Drawing;
using Brelvo.Engine.Objects;

namespace Brelvo.Engine.Time;

/// <summary>The usual tweens. Those of a scene object begin where it is when they are played.</summary>
public static class Tweens
{
    public static Tween Value(float from, float to, float seconds, Action<float> set, Ease ease = Ease.OutQuad) =>
        new Tween<float>(() => from, to, seconds, set, ease, float.Lerp);

    public static Tween Value(Vector3 from, Vector3 to, float seconds, Action<Vector3> set, Ease ease = Ease.OutQuad) =>
        new Tween<Vector3>(() => from, to, seconds, set, ease, Vector3.Lerp);

    public static Tween Value(Color from, Color to, float seconds, Action<Color> set, Ease ease = Ease.OutQuad) =>
        new Tween<Color>(() => from, to, seconds, set, ease, Color.Lerp);

    /// <summary>For a number in a text: <paramref name="show"/> is called only when the whole number changes.</summary>
    public static Tween Count(long from, long to, float seconds, Action<long> show, Ease ease = Ease.OutQuad)
    {
        long? shown = null;
        return new Tween<double>(() => from, to, seconds, Show, ease, (a, b, t) => double.Lerp(a, b, t));

        void Show(double value)
        {
            long whole = (long)Math.Round(value);
            if (whole == shown) return;
            shown = whole;
            show(whole);
        }
    }

    public static Tween Move(SceneObject thing, Vector3 to, float seconds, Ease ease = Ease.OutQuad) =>
        new Tween<Vector3>(() => thing.LocalPosition, to, seconds, p => thing.LocalPosition = p, ease, Vector3.Lerp).For(thing);

    public static Tween Rotate(SceneObject thing, Quaternion to, float seconds, Ease ease = Ease.OutQuad) =>
        new Tween<Quaternion>(() => thing.LocalRotation, to, seconds, r => thing.LocalRotation = r, ease, Quaternion.Slerp).For(thing);

    public static Tween Scale(SceneObject thing, Vector3 to, float seconds, Ease ease = Ease.OutQuad) =>
        new Tween<Vector3>(() => thing.LocalScale, to, seconds, s => thing.LocalScale = s, ease, Vector3.Lerp).For(thing);

    /// <summary>Swings around the size that the thing has now, less and less, and comes to rest there. Build it while the thing rests.</summary>
    public static Tween Punch(SceneObject thing, Vector3 by, float seconds, int swings = 4)
    {
        var rest = thing.LocalScale;
        return new Tween<float>(() => 0, 0, seconds, s => thing.LocalScale = rest + by * s, Ease.Linear, (_, _, t) => Swing(t, swings)).For(thing);
    }

    /// <summary>The same around any value: <paramref name="set"/> gets how far it is from its rest, 1 at the most.</summary>
    public static Tween Punch(float seconds, Action<float> set, int swings = 4) =>
        new Tween<float>(() => 0, 0, seconds, set, Ease.Linear, (_, _, t) => Swing(t, swings));

    static float Swing(float t, int swings) => MathF.Sin(t * swings * MathF.PI) * (1 - t) * (1 - t);
}
