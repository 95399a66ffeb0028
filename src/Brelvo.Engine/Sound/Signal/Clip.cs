namespace Brelvo.Engine.Sound.Signal;

/// <summary>A finished piece of stereo sound, 44,100 samples a second, full scale at 1.</summary>
sealed class Clip(int length)
{
    public const int Rate = 44100;

    public float[] Left { get; private set; } = new float[length];
    public float[] Right { get; private set; } = new float[length];

    public int Length => Left.Length;

    public static int Samples(float seconds) => (int)(seconds * Rate);

    public void Add(Clip other, float gain)
    {
        Mix.Add(Left, other.Left, gain);
        Mix.Add(Right, other.Right, gain);
    }

    public void Scale(float gain)
    {
        Mix.Scale(Left, gain);
        Mix.Scale(Right, gain);
    }

    /// <summary>Cuts the silence after the sound and fades the last few milliseconds, so that no end clicks.</summary>
    public void TrimEnd(float silence)
    {
        int end = Length;
        while (end > 1 && MathF.Abs(Left[end - 1]) < silence && MathF.Abs(Right[end - 1]) < silence)
            end--;

        Left = Left[..end];
        Right = Right[..end];
        int fade = Math.Min(end, Samples(0.004f));
        for (int i = 0; i < fade; i++)
        {
            float gain = (float)i / fade;
            Left[end - 1 - i] *= gain;
            Right[end - 1 - i] *= gain;
        }
    }
}
