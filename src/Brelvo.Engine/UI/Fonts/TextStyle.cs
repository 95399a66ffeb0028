namespace Brelvo.Engine.UI.Fonts;

/// <summary>
/// How a text is set. Size and line are units; tracking and the digits' width count in parts of the size. Every digit gets
/// the same width, so that running numbers don't shake; a width of 0 leaves each as it is.
/// </summary>
public sealed record TextStyle(float Size, float Line, int Weight, float Digit = 0, float Tracking = 0, bool Slanted = false)
{
    /// <summary>From the top of the line down to the letters' feet: capitals stand in its middle.</summary>
    public float Baseline => Line / 2 + Size * .364f;
}
