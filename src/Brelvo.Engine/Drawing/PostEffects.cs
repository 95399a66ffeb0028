namespace Brelvo.Engine.Drawing;

/// <summary>
/// What a finished picture goes through: light that spills over, shafts, grading, smoothed edges.
/// The picture's alpha says how much a pixel shines, so that bright clouds do not bloom.
/// </summary>
public sealed record PostEffects
{
    public float Glow { get; init; } = 1;
    public float Contrast { get; init; }
    public float Saturation { get; init; } = 1;
    public float Vignette { get; init; }
    /// <summary>Softens the stair steps of slanted edges.</summary>
    public bool SmoothEdges { get; init; }
    /// <summary>
    /// Below 1 the world is drawn smaller and stretched, the strongest help for a slow machine; above 1 larger and shrunk, the finest
    /// picture.
    /// </summary>
    public float Scale { get; init; } = 1;
}
