using Brelvo.Engine.UI.Painting;

namespace Brelvo.Engine.UI.Controls;

/// <summary>Chooses which of several contents is seen. Q and E, or the shoulder buttons, turn it from anywhere on the page.</summary>
public sealed class TabStrip : Choice, IShortcuts
{
    readonly Row _row = new();
    readonly Label[] _labels;
    readonly Badge[] _badges;
    float _lineX = -1, _lineWidth;

    public TabStrip(params string[] keys)
    {
        _labels = [.. keys.Select(key => new Label(key) { MostLines = 1 })];
        _badges = [.. keys.Select(_ => new Badge { ActiveSelf = false })];
        for (int i = 0; i < keys.Length; i++) _row.Add(new Row { Children = { _labels[i], _badges[i] } });
        Add(_row);
    }

    /// <summary>The strip of a page's larger parts: larger text, closer to the screen's edge.</summary>
    public bool IsMain { get; set => Change(ref field, value); }

    /// <summary>Something waits behind this tab: a number, 0 for a dot, -1 for nothing.</summary>
    public void Mark(int tab, int count)
    {
        _badges[tab].Count = Math.Max(count, 0);
        _badges[tab].SetActive(count >= 0);
    }

    /// <summary>As if there were no such tab yet.</summary>
    public void Hide(int tab, bool hidden) => _row.Children[tab].SetActive(!hidden);

    bool IsHidden(int tab) => !_row.Children[tab].ActiveSelf;

    protected override int Count => _labels.Length;

    /// <summary>Enter goes on into what the tab shows.</summary>
    public override void Submit() => Focus.Move(Vector2.UnitY);

    public override bool Step(Vector2 direction)
    {
        if (direction.X == 0) return false;
        int next = Index;
        do next = (next + MathF.Sign(direction.X) + Count) % Count; while (IsHidden(next) && next != Index);
        Choose(next);
        return true;
    }

    public bool Hear(Shortcut shortcut)
    {
        int turn = shortcut == (IsMain ? Shortcut.NextTab : Shortcut.NextSubTab) ? 1
            : shortcut == (IsMain ? Shortcut.PreviousTab : Shortcut.PreviousSubTab) ? -1
            : 0;
        return turn != 0 && Step(new(turn, 0));
    }

    public override void OnPointerClick(PointerEvent pointer)
    {
        if (!IsUse(pointer)) return;
        float x = pointer.On(this).X;
        for (int i = 0; i < Count; i++) if (MathF.Abs(x - TabOf(i).Center.X) <= (TabOf(i).Width + _row.Gap) / 2 && !IsHidden(i)) Choose(i);
    }

    Rect TabOf(int index) => ((Widget)_row.Children[index]).Box;

    protected override Vector2 MeasureContent(Vector2 offered)
    {
        _row.Gap = IsMain ? Theme.Space.X8 + Theme.Space.X1 : Theme.Space.X8;
        foreach (var label in _labels) label.Style = IsMain ? Theme.Type.LeadStrong : Theme.Type.Label;
        foreach (var tab in _row.Children) ((Row)tab).Gap = Theme.Space.X2;
        // Where the words are long the tabs move as close as they must.
        float tooLong = _row.Measure(new(float.PositiveInfinity)).X - offered.X;
        int gaps = _row.Children.Count(tab => tab.ActiveSelf) - 1;
        if (tooLong > 0 && gaps > 0) _row.Gap = MathF.Max(_row.Gap - tooLong / gaps, Theme.Space.X2);
        return new(_row.Measure(offered).X, IsMain ? Theme.Size.TopBar : Theme.Size.Tab);
    }

    // The ring lies around the chosen word; around the whole strip it would say nothing.
    protected override void PaintOver(Painter painter)
    {
        if (!IsFocused || !Focus.IsShown) return;
        var tab = TabOf(Math.Clamp(Index, 0, Count - 1));
        painter.FocusRing(
            new(tab.X - Theme.Space.X2, (Size.Y - Theme.Size.ButtonSmall) / 2, tab.Width + 2 * Theme.Space.X2, Theme.Size.ButtonSmall),
            RingRadius);
    }

    protected override void Paint(Painter painter)
    {
        for (int i = 0; i < Count; i++) _labels[i].Tone = i == Index ? Theme.Text.Primary : Theme.Text.Secondary;
        var chosen = TabOf(Math.Clamp(Index, 0, Count - 1));
        // The line runs to its new place.
        float way = _lineX < 0 ? 1 : 1 - MathF.Exp(-Time.Clock.RealDelta * 4 / Theme.Motion.Fast);
        _lineX = float.Lerp(_lineX, chosen.X, way);
        _lineWidth = float.Lerp(_lineWidth, chosen.Width, way);
        var line = new Rect(_lineX, Size.Y - Theme.Stroke.SelectedBar, _lineWidth, Theme.Stroke.SelectedBar);
        painter.Shine(line, Theme.Accent.Base.Fade(Theme.Shadow.GlowAlpha), 1, Theme.Shadow.Glow);
        painter.Box(line, Theme.Accent.Base, 1);
    }
}
