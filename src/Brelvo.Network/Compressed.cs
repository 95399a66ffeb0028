namespace Brelvo.Network;

/// <summary>Fractions travel in steps of 1/1024.</summary>
public static class Compressed
{
    public static int Encode(float value) => (int)Math.Clamp(Math.Round(value * 1024d, MidpointRounding.AwayFromZero), int.MinValue, int.MaxValue);
    public static float Decode(int value) => value / 1024f;

    /// <summary>The value as the others will read it.</summary>
    public static float Round(float value) => Decode(Encode(value));
}
