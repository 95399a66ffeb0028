namespace Brelvo.Game.Hud.Indicators;

/// <summary>A rail on which every mark has its own colour: what is behind shines, what is ahead is dim, and the one of now is larger.</summary>
public sealed class StageRail : Widget
{
    const float Wider = 1.7f, Ahead = .38f, MarkHeight = 8, Gap = 4;

    public StageRail() => Height = MarkHeight + 4;

    public IReadOnlyList<Tone> Marks { get; set; } = [];
    /// <summary>The mark of now; its fraction is how far it is filled. Beyond the last, all are done.</summary>
    public float Now { get; set; }

    protected override void Paint(Painter painter)
    {
        int now = (int)Now;
        float shares = Marks.Count + (now < Marks.Count ? Wider - 1 : 0), share = (Size.X - Gap * (Marks.Count - 1)) / shares, x = 0;
        for (int i = 0; i < Marks.Count; i++)
        {
            var mark = new Rect(x, (Size.Y - MarkHeight) / 2, share * (i == now ? Wider : 1), MarkHeight);
            if (i != now)
            {
                painter.Box(mark, Marks[i].Fade(i < now ? 1 : Ahead), 2);
                painter.Outline(mark.Grow(Theme.Stroke.Hair), Theme.Surface.HudPlate, Theme.Stroke.Hair, 3);
            }
            else
            {
                mark = mark with { Y = 0, Height = Size.Y };
                painter.Shine(mark, Marks[i].Fade(Theme.Shadow.GlowAlpha), 3, Theme.Shadow.Glow);
                painter.Box(mark, Theme.Line.Focus, 3);
                painter.Box(mark.Grow(-2), Theme.Surface.Well, 1);
                painter.Box(mark.Grow(-2) with { Width = (mark.Width - 4) * (Now - now) }, Marks[i], 1);
            }
            x += mark.Width + Gap;
        }
    }
}
