/*
 * Builds and paints a tile of the level selection. Show turns the level's state into texts, marks
 * and bar, and stores the state and picture that Paint reads later; Paint draws the ground below
 * the child widgets, and PaintOver the frame of the chosen tile above them. UpdateIndicatorView
 * sets the number and the progress before it calls Show.
 */
using Brelvo.Game.Level;

namespace Brelvo.Game.Menu.Selection;

public sealed partial class LevelIndicatorView
{
    const float TileHeight = 104, Inset = 10, Lean = 10;

    /// <summary>The bar's colour up to a share of the rewards.</summary>
    static readonly (Tone Color, float Progress)[] _progressColors = [(Theme.Text.Primary, .99f), (Theme.Status.Success, 1)];

    readonly Label _textIndicatorNumber = new() { Style = Theme.Type.Numeral, Place = new(Anchor.TopLeft, Inset, Inset - 2), HasShadow = true };
    readonly Label _textProgressValue = new() { Style = Theme.Type.Caption, HasShadow = true };
    readonly Label _condition = new() { Style = Theme.Type.Caption, Place = Anchor.BottomLeft, Margin = Inset, MostLines = 2 };
    readonly ProgressBar _progressBar = new() { IsThin = true, Grow = 1 };
    readonly Row _progress;
    readonly Icon _mark = new("lock") { Place = new(Anchor.TopRight, -Inset, Inset), IsSmall = true };
    readonly Badge _ready = new() { Place = new(Anchor.TopRight, -Inset, Inset) };

    LevelState _state;
    Texture? _picture;
    Tween? _arrival;

    /// <summary>
    /// A tile takes no focus, since LevelGrid holds it for all of them.
    /// </summary>
    public LevelIndicatorView()
    {
        (Height, TakesFocus) = (TileHeight, false);
        _progress = new Row
        {
            Gap = Theme.Space.X2, Place = Anchor.Bottom, AlignX = Align.Stretch, Margin = Inset,
            Children = { _progressBar, _textProgressValue },
        };
        Add(new Layer { Children = { _textIndicatorNumber, _mark, _ready, _condition, _progress } });
    }

    /// <summary>The chosen tile comes in from the side on which the last one lay.</summary>
    public void Arrive(int way)
    {
        // Two tweens at once would both write the position.
        _arrival?.Stop();
        // A way of 1 begins 10 to the right and -1 begins 10 to the left; both end at 0.
        _arrival = Tweens.Value(way * Lean, 0, Theme.Motion.Normal, x => LocalPosition = new(x, 0, 0)).InRealTime().Play(Fade);
    }

    void Show(LevelInformation level, LevelState state, bool hasAllRewards)
    {
        bool isBlocked = (_state = state) == LevelState.Blocked;
        _textIndicatorNumber.Write($"{_number}");
        _textIndicatorNumber.Tone = isBlocked ? Theme.Text.Disabled : Theme.Text.Primary;
        _ready.Count = level.ReadyRewards;
        _ready.SetActive(_ready.Count > 0);
        Hint = _ready.ActiveSelf ? "menu.rewards_wait" : null;
        // The mark and the badge share a corner, so waiting rewards push out the lock or tick.
        _mark.SetActive(state != LevelState.NotCompleted && !_ready.ActiveSelf);
        _mark.Show(isBlocked ? "lock" : "check");
        _mark.Tone = isBlocked ? Theme.Text.Disabled : Theme.Status.Success;
        _condition.SetActive(isBlocked);
        if (isBlocked) ShowCondition(level);
        _progress.SetActive(!isBlocked);
        _progressBar.Value = Progress;
        // The first entry whose bound reaches the progress wins: .5 gives the first colour, .995
        // the second. A share above 1 finds none and falls back to the first, unless hasAllRewards
        // has already settled it.
        _progressBar.Tone = hasAllRewards ? Theme.Status.Success : Array.Find(_progressColors, c => c.Progress >= Progress).Color ?? _progressColors[0].Color;
        _textProgressValue.Write($"{Progress * 100:0} %");
        // A blocked level shows no picture, so none is loaded for it; an open one is painted
        // without its picture until the load is done.
        if (!isBlocked && _picture == null) Fade.Run(async life => _picture = await level.LoadIcon().WaitAsync(life));
    }

    // A hard level waits for its simple version, all others for another level.
    void ShowCondition(LevelInformation level)
    {
        var first = level.NeedPassLevelToOpenThis!;
        _condition.Key = level.Mode == LevelMode.Hard ? "selection.finish_simple" : "selection.finish";
        _condition.Values = [first.TranslatedName];
        _condition.Tone = Theme.Text.Disabled;
    }

    protected override void Paint(Painter painter)
    {
        var box = new Rect(default, Size);
        painter.Box(box, Theme.Surface.Panel, Theme.Radius.Control);
        if (_state == LevelState.Blocked) return;
        if (_picture != null)
        {
            // The picture is cut at the sides to the tile's proportions: 200 high on a tile of 208
            // by 104 needs 400, so of 600 the middle strip from 100 is taken.
            float width = _picture.Height * Size.X / Size.Y;
            painter.Picture(_picture, box, Color.White, new((_picture.Width - width) / 2, 0, width, _picture.Height), Theme.Radius.Control);
        }
        painter.Box(box with { Y = Size.Y / 2, Height = Size.Y / 2 }, Theme.Surface.Page.Fade(0), Theme.Surface.Page, Theme.Radius.Control);
        painter.Box(box, Theme.Line.Soft.Fade(Light), Theme.Radius.Control);
        // The tick gets a ground of its own to stand out from the picture; where the badge has
        // replaced it there is none.
        if (_state == LevelState.Completed && _mark.ActiveSelf)
            painter.Box(new Rect(_mark.Box.Corner, _mark.Size).Grow(2), Theme.Surface.Well.Fade(.8f), Theme.Radius.Small);
    }

    protected override void PaintOver(Painter painter)
    {
        if (!IsSelected) return;
        var line = new Rect(0, Size.Y - Theme.Stroke.SelectedBar, Size.X, Theme.Stroke.SelectedBar);
        painter.Outline(new(default, Size), Theme.Accent.Base, Theme.Stroke.Normal, Theme.Radius.Control);
        painter.Shine(line, Theme.Accent.Base.Fade(Theme.Shadow.GlowAlpha), 1, Theme.Shadow.Glow);
    }
}
