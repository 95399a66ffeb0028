namespace Brelvo.Game.Hud.Results;

/// <summary>All lives are gone: for some seconds one more can be had. The run's result stands there, so that ending it is no loss either.</summary>
public sealed class LastChance : Layer, IFocusHolder
{
    /// <summary>Seconds in which nothing is heard that was meant for the run.</summary>
    const float Deaf = .7f;

    readonly Ring _ring = new() { Width = 148, Height = 148, Thickness = 8 };
    readonly Label _seconds = new() { Style = Theme.Type.NumeralHero, Place = Anchor.Center };
    readonly Row _ways;
    readonly Button
        _more = new("endless.more") { Kind = ButtonKind.Primary, Format = ButtonFormat.Large, Icon = "advert", MinWidth = 260 },
        _end = new("endless.finish") { Format = ButtonFormat.Large };

    /// <param name="stages">So many he has passed.</param>
    public LastChance(int stages, int record, Action more, Action end)
    {
        (Place, CatchesPointer) = (Anchor.Fill, true);
        _ring.Add(_seconds);
        (_more.OnClick, _end.OnClick) = (more, end);
        _ways = new Row { Gap = Theme.Space.X3, Margin = new(0, Theme.Space.X2, 0, 0), Children = { _end, _more } };
        _ways.Fade.Interactable = false;
        var column = new Column
        {
            Place = Anchor.Center, Gap = Theme.Space.X4, Across = Align.Center,
            Children =
            {
                new Label("endless.chance") { Style = Theme.Type.Display },
                _ring,
                new Label(stages <= record ? "endless.result" : record > 0 ? "endless.new_record" : "endless.first_record", stages, record)
                {
                    Style = Theme.Type.Lead, Tone = stages > record ? Theme.Status.Success : Theme.Text.Secondary,
                },
                _ways,
            },
        };
        Add(column);
        Add(new Appearing { Moves = column });
    }

    public Control? FirstFocus => _more;
    public Control? LastFocus { get; set; }

    public void Show(float left, float all)
    {
        _ring.Value = left / all;
        _seconds.Write($"{MathF.Ceiling(left):0}");
        if (_ways.Fade.Interactable || all - left < Deaf) return;
        _ways.Fade.Interactable = true;
        Focus.Enter(this);
    }

    protected override void Paint(Painter painter) => painter.Box(new(default, Size), Theme.Scrim.Pause);
}
