namespace Brelvo.Game.App.Widgets;

/// <summary>A soft light on a button that calls for attention.</summary>
public sealed class UIGradient : Component
{
    const float Strength = .14f;

    /// <summary>Where the light lies: 0 is the middle, half to each side the ends.</summary>
    public float Offset { get; set; }

    protected override void OnEnable() => ((Widget)Object).Painted += Draw;
    protected override void OnDisable() => ((Widget)Object).Painted -= Draw;

    void Draw(Painter painter)
    {
        if (Theme.Effects < Effects.All) return;
        var box = new Rect(default, ((Widget)Object).Size).Grow(-Theme.Stroke.Hair);
        var before = painter.Clip(box);
        painter.Band(box with { X = box.X + Offset * box.Width }, Theme.Line.Focus.Fade(Strength));
        painter.Unclip(before);
    }
}
