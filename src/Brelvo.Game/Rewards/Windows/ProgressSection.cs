using Brelvo.Game.Items.Widgets;

namespace Brelvo.Game.Rewards.Windows;

/// <summary>One part of the game and how much of it the player has done, with the rewards on the way.</summary>
public sealed record Completion(string Icon, string Name, int Done, int All, IReadOnlyList<RewardCell> Rewards)
{
    public float Part => All == 0 ? 0 : (float)Done / All;
    public bool HasReady => Rewards.Any(r => r.State == RewardState.Ready);
}

/// <summary>How far the player is in everything, and the figures of all runs.</summary>
public sealed class ProgressSection : PageSection
{
    readonly Column _parts = new() { Gap = Theme.Space.X1 };
    readonly Label _name = new() { Style = Theme.Type.Title }, _count = new() { Tone = Theme.Text.Secondary, Grow = 1 }, _percent = new() { Style = Theme.Type.NumeralLarge }, _whole;
    readonly ProgressBar _bar = new();
    readonly Row _rewards = new() { Gap = Theme.Space.X2, Across = Align.Stretch };
    readonly Grid _figures = new() { Columns = 4, Gap = Theme.Space.X6 };

    public ProgressSection() : base("rewards.progress")
    {
        _whole = new() { Style = Theme.Type.Numeral };
        Corner = new Row { Gap = Theme.Space.X3, Children = { new Label("progress.whole") { Tone = Theme.Text.Secondary }, _whole } };
        Content.Add(new Row
        {
            Gap = Theme.Page.Gutter, Across = Align.Stretch,
            Children =
            {
                new Panel { Width = Theme.Page.Columns(4), Padding = 6, Children = { _parts } },
                new Column
                {
                    Grow = 1, Gap = Theme.Page.Gutter,
                    Children =
                    {
                        new Panel { Padding = Theme.Space.X4, Children = { new Column { Gap = Theme.Space.X3, Children = { new Row { Gap = Theme.Space.X3, Children = { _name, _count, _percent } }, _bar, _rewards } } } },
                        new Section("progress.figures") { Grow = 1, Content = { _figures } },
                    },
                },
            },
        });
        Hints.Add([new KeyHint("menu.hint_select", Key.Enter, Key.PadSouth), new KeyHint("menu.hint_section", Key.Z, Key.C, Key.PadLeftTrigger, Key.PadRightTrigger), new KeyHint("menu.hint_back", Key.Escape, Key.PadEast)]);
    }

    public void Show(IReadOnlyList<Completion> parts, float whole, IEnumerable<(string Icon, string Name, string Value)> figures)
    {
        _parts.Refill(parts.Select(part => new PartRow(part) { OnClick = () => Choose(part) }));
        _whole.Write($"{whole * 100:0.0} %");
        _figures.Refill(figures.Select(f => new Row { Gap = Theme.Space.X3, Children = { new Icon(f.Icon) { Tone = Theme.Text.Disabled }, new Figure(f.Name, f.Value) } }));
        Choose(parts[0]);
        FirstFocus = (Control)_parts.Children[0];
    }

    void Choose(Completion part)
    {
        foreach (var row in _parts.Children) ((PartRow)row).IsSelected = ((PartRow)row).Part == part;
        (_name.Key, _count.Key, _count.Values) = (part.Name, "progress.of", [part.Done, part.All]);
        _percent.Write($"{part.Part * 100:0} %");
        _bar.Value = part.Part;
        // They belong to their part and only lie here.
        for (int i = _rewards.Children.Count - 1; i >= 0; i--) _rewards.Children[i].SetActive(false);
        foreach (var cell in part.Rewards) { if (cell.Parent == null) _rewards.Add(cell); cell.SetActive(true); }
    }

    sealed class PartRow : Button
    {
        public PartRow(Completion part)
        {
            Part = part;
            Content.Add(
            [
                new Icon(part.Icon) { Tone = Theme.Text.Secondary },
                new Column
                {
                    Grow = 1, Gap = 6,
                    Children =
                    {
                        new Row { Gap = Theme.Space.X2, Children = { new Label(part.Name) { Grow = 1, MostLines = 1, Style = Theme.Type.Label }, new Badge { ActiveSelf = part.HasReady }, new Label { Text = $"{part.Done} / {part.All}", Style = Theme.Type.Caption, Tone = Theme.Text.Secondary } } },
                        new ProgressBar { IsThin = true, Value = part.Part, Tone = part.Part >= 1 ? Theme.Status.Success : Theme.Text.Secondary },
                    },
                },
            ]);
        }

        public Completion Part { get; }
        public bool IsSelected { get; set; }

        protected override Vector2 MeasureContent(Vector2 offered)
        {
            (Line.Gap, Line.Padding) = (Theme.Space.X3, new(Theme.Space.X3, 0));
            return new(Line.Measure(offered).X, 61);
        }

        protected override void Paint(Painter painter)
        {
            var box = new Rect(default, Size);
            painter.Foreground = Theme.Text.Primary;
            painter.Box(box, Theme.Surface.Control.Fade(Light), Theme.Radius.Control);
            if (!IsSelected) return;
            painter.Box(box, Theme.Accent.Base.Fade(Theme.State.Selected), Theme.Radius.Control);
            painter.Box(new(0, 8, Theme.Stroke.SelectedBar, Size.Y - 16), Theme.Accent.Base, 1);
        }
    }
}
