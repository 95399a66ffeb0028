using Brelvo.Engine.Drawing;
using Brelvo.Engine.UI.Painting;

namespace Brelvo.Engine.UI.Controls;

/// <summary>A box to tick. In a <see cref="ToggleGroup"/> it is one of several choices, and round.</summary>
public sealed class Toggle : OnOff
{
    Glide _way;
    ToggleGroup? _group;

    public Toggle() { }
    public Toggle(string key) : base(key) { }

    public ToggleGroup? Group
    {
        get => _group;
        set { _group?.Toggles.Remove(this); _group = value; value?.Toggles.Add(this); }
    }

    public override bool IsOn
    {
        get => base.IsOn;
        set { base.IsOn = value; if (value) Group?.Choose(this); }
    }

    public override void Flip()
    {
        if (IsOn && Group is { AllowsNone: false }) return;
        bool was = IsOn;
        base.Flip();
        if (IsOn != was) Group?.OnChange?.Invoke(Group.Chosen);
    }

    protected override Vector2 MarkSize => new(Theme.Size.Toggle);

    protected override void PaintMark(Painter painter, Rect box)
    {
        float way = _way.Toward(IsOn, Theme.Motion.Instant), strength = IsUsable ? 1 : Theme.State.Disabled;
        float radius = Group == null ? Theme.Radius.Small : box.Width / 2;
        Color accent = Theme.Accent.Base.Fade(strength);
        painter.Outline(box, Color.Lerp(Theme.Line.Strong.Fade(strength), accent, way), Theme.Stroke.Normal, radius);
        if (way <= 0) return;
        if (Group != null) { painter.Disc(box.Center, box.Width / 4 * way, accent); return; }
        painter.Box(box, accent.Fade(way), radius);
        painter.Line(
            [box.Corner + new Vector2(5, 10.5f), box.Corner + new Vector2(8.5f, 14), box.Corner + new Vector2(15, 7)],
            Theme.Stroke.Normal, Theme.Text.OnAccent.Fade(way));
    }
}

/// <summary>Toggles of which one is on.</summary>
public sealed class ToggleGroup
{
    internal readonly List<Toggle> Toggles = [];

    public bool AllowsNone { get; set; }

    /// <summary>Called with the chosen toggle's number when the player changes it, -1 for none.</summary>
    public Action<int>? OnChange { get; set; }

    /// <summary>The number of the toggle that is on, in the order in which they joined; -1 for none.</summary>
    public int Chosen
    {
        get => Toggles.FindIndex(t => t.IsOn);
        set { for (int i = 0; i < Toggles.Count; i++) Toggles[i].IsOn = i == value; }
    }

    internal void Choose(Toggle chosen) { foreach (var other in Toggles) if (other != chosen) other.IsOn = false; }
}
