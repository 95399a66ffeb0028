using Brelvo.Engine.Drawing;
using Brelvo.Engine.UI;
using Brelvo.Engine.UI.Painting;

namespace Brelvo.Game.App.Loading;

/// <summary>A bar in one piece for each stage, in the stage's colour. It fills from the left.</summary>
sealed class LoadingRail : Widget
{
    const float Gap = 4, AheadAlpha = 0.38f;

    public IReadOnlyList<Color> Pieces { get; set; } = [Theme.Accent.Base];
    /// <summary>How much of it is full, 0 to 1.</summary>
    public float Share { get; set; }

    public LoadingRail() => Height = 12;

    protected override void Paint(Painter painter)
    {
        float width = (Size.X + Gap) / Pieces.Count - Gap;
        for (int i = 0; i < Pieces.Count; i++)
        {
            var piece = new Rect(i * (width + Gap), 0, width, Size.Y);
            float full = Math.Clamp(Share * Pieces.Count - i, 0, 1);
            if (full < 1) painter.Box(piece, Pieces[i].Fade(AheadAlpha), Theme.Radius.Small);
            if (full > 0) painter.Box(piece with { Width = width * full }, Pieces[i], Theme.Radius.Small);
        }
    }
}
