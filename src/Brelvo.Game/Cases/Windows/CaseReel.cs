using Brelvo.Game.Items;
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Items.Windows;

namespace Brelvo.Game.Cases.Windows;

/// <summary>
/// The strip of items that runs past a line. It lies there before it runs and goes on from where it stopped, so that nothing
/// jumps; the line and the light around it take the colour of what passes.
/// </summary>
public sealed class CaseReel : Layer
{
    const float CellWidth = 120, CellHeight = 140, Gap = 12, Pitch = CellWidth + Gap, Space = 18, Edge = 260, LineWidth = 3;
    /// <summary>Cells beside the line that can be seen at once, on the widest screen.</summary>
    const int Seen = 8;
    /// <summary>So many cells show what passed before, as the pictures of new things come a moment later.</summary>
    const int Known = 24;
    /// <summary>How much a cell grows under the line, and once it is won.</summary>
    const float Lens = .07f, Won = .22f;

    /// <summary>How large it is while it has the stage.</summary>
    public const float Large = 1.5f;

    readonly Row _strip = new() { Gap = Gap, Place = new(Anchor.Left) };
    readonly RewardLight _light = new(), _start = new();
    readonly OpeningCase _opening = new();
    readonly Tween _beat;
    List<SkinInfo> _items = [];
    CaseInfo? _case;
    float _at, _pulse, _applause, _scale = 1;

    static CaseTuning.ReelTuning Tuning => CaseTuning.All.Reel;

    public CaseReel()
    {
        Height = CellHeight + 2 * Space;
        // The light reaches far beyond the strip.
        Children.Add([_light, new Layer { Place = Anchor.Fill, Clips = true, Children = { _strip } }, _start, _opening]);
        _beat = Tweens.Value(1, 0, .25f, now => _pulse = now).InRealTime();
    }

    /// <summary>Which cell lies under the line; a fraction is between two.</summary>
    public float At
    {
        get => _at;
        set
        {
            _at = value;
            Lay();
        }
    }

    /// <summary>Grows from its middle, up to <see cref="Large"/>. What moves is only stretched; what rests is drawn anew in its size, and sharp.</summary>
    public float Magnified
    {
        set
        {
            _scale = value;
            (Zoom, LocalScale) = value is 1 or Large ? (value, Vector3.One) : (1, new(value));
        }
    }

    /// <summary>How long it runs, as the player likes it.</summary>
    public static float Duration
    {
        get => Math.Clamp(
            SaveSettingsValues.CASES_OPENING_SPEED is > 0 and var chosen ? chosen : Tuning.DefaultDurationScroll,
            Tuning.MinDurationScroll, Tuning.MaxDurationScroll);
        set => SaveSettingsValues.CASES_OPENING_SPEED = value;
    }

    /// <summary>Fills the strip from a pool. What can be seen of the same case stays where it is.</summary>
    public void CreateItemsInCase(CaseInfo caseInfo, IReadOnlyList<SkinInfo> pool, SkinInfo dropItem)
    {
        int middle = (int)MathF.Round(_at);
        bool goesOn = caseInfo == _case;
        List<SkinInfo> before = _items, seen = goesOn ? [.. before.Skip(middle - Tuning.Start).Take(Tuning.Start + Seen)] : [];
        _items =
        [
            .. Enumerable.Range(0, pool.Count).Select(i =>
                i == Tuning.NumberDropItem ? dropItem : i < seen.Count ? seen[i] : Chance.Pick(goesOn && i < Known ? before : pool)),
        ];
        while (_strip.Children.Count < _items.Count)
        {
            int index = _strip.Children.Count;
            _strip.Add(new ItemFrame { TakesFocus = false, OnClick = () => View(_items[index]) });
        }
        for (int i = 0; i < _strip.Children.Count; i++) _strip.Children[i].SetActive(i < _items.Count);
        FillAll();
        _case = caseInfo;
        _applause = 0;
        At = goesOn ? _at - middle + Tuning.Start : Tuning.Start;
    }

    void FillAll() { for (int i = 0; i < _items.Count; i++) Fill(i, _items[i].IsUnknown); }

    void Fill(int index, bool isSecret)
    {
        var cell = ((ItemFrame)_strip.Children[index]).Show(new OwnedItem(_items[index]));
        (cell.IsSecret, cell.IsReceived) = (isSecret, _items[index].WasReceived);
        if (isSecret) cell.ItemName = "";
    }

    static void View(SkinInfo item) { if (!CaseStore.IsScrollingCase && !item.IsUnknown) MenuEventsManager.ViewItem(item); }

    /// <summary>Runs to the drop, celebrates it, and says when that is over.</summary>
    public void AnimateReelScroll(Action end)
    {
        Sounds.Play("Reel start");
        _opening.Open(_case!);
        _start.Shine(_case!.CaseRarity);
        float seconds = Duration;
        var ticks = new ReelTicks(seconds);
        double before = 0;
        float to = Tuning.NumberDropItem + Chance.Range(-Tuning.MaxSpread, Tuning.MaxSpread), from = _at;
        Tweens.Value(0, seconds, seconds, now =>
        {
            At = float.Lerp(from, to, Tuning.ScrollEase.Evaluate(now, seconds));
            if (ticks.Pass((float)(now - before))) Tick();
            before = now;
        }, Ease.Linear).InRealTime().For(this).WhenDone(Stop).Play(Fade);

        void Stop()
        {
            var won = _items[Tuning.NumberDropItem];
            Fill(Tuning.NumberDropItem, isSecret: false);
            _light.Shine(won.SkinItemRarity);
            Sounds.Play(won.SkinItemRarity switch
            {
                < SkinItemRarity.Mythical => "Reel stop",
                < SkinItemRarity.Ancient => "Reel stop fine",
                _ => "Reel stop precious",
            });
            Tweens.Value(0, 1, Tuning.Applause, now =>
            {
                _applause = Ease.OutBack.Evaluate(now, .35f);
                At = float.Lerp(to, Tuning.NumberDropItem, Ease.OutCubic.Evaluate(now, .3f));
            }, Ease.Linear).InRealTime().For(this).WhenDone(end).Play(Fade);
        }
    }

    /// <summary>Without the light of its last run. What was won is known now.</summary>
    public void Rest()
    {
        Tween.Stop(this);
        _opening.SetActive(false);
        _applause = 0;
        FillAll();
        At = MathF.Round(_at); // it may have been left between two cells
    }

    void Tick()
    {
        Sounds.Play("Reel tick");
        _beat.Play(Fade);
    }

    // Nobody hears it run where he doesn't see it.
    protected override void OnActiveChanged()
    {
        base.OnActiveChanged();
        if (!IsActive) Tween.Stop(this);
    }

    protected override void ArrangeContent(Vector2 size)
    {
        base.ArrangeContent(size);
        Lay();
    }

    // The strip moves as a whole; only what is near the line changes its size.
    void Lay()
    {
        _strip.LocalPosition = new(Size.X / 2 - (_at + .5f) * Pitch + Gap / 2, 0, 0);
        for (int i = Math.Max((int)_at - Seen, 0); i < Math.Min(_at + Seen + 1, _strip.Children.Count); i++)
        {
            var cell = (Widget)_strip.Children[i];
            float near = MathF.Max(1 - MathF.Abs(i - _at), 0);
            float scale = 1 + near * (Lens + (Won - Lens) * _applause);
            // What moves is only stretched; what rests is drawn anew in its size, and sharp.
            bool rests = _applause is 0 or 1 && near == 1;
            (cell.Zoom, cell.LocalScale) = rests ? (scale, Vector3.One) : (1, new(scale));
            if (_applause > 0 || cell.Fade.Alpha < 1) cell.Fade.Alpha = 1 - .75f * Math.Clamp(_applause, 0, 1) * (1 - near);
        }
    }

    GameTheme.RarityLook Passing =>
        GameTheme.Of(_items.Count == 0 ? SkinItemRarity.Common : _items[Math.Clamp((int)MathF.Round(_at), 0, _items.Count - 1)].SkinItemRarity);

    protected override void Paint(Painter painter)
    {
        painter.Box(new(default, Size), Theme.Surface.Well.Fade(_scale > 1 ? .9f : .72f));
        float wide = 600 + 160 * _pulse + 500 * _applause;
        painter.Band(new((Size.X - wide) / 2, 0, wide, Size.Y), Passing.Base.Fade(.24f + .14f * _pulse + .2f * _applause));
        painter.Box(new(0, 0, Size.X, Theme.Stroke.Hair), Theme.Line.Soft);
        painter.Box(new(0, Size.Y - Theme.Stroke.Hair, Size.X, Theme.Stroke.Hair), Theme.Line.Soft);
    }

    protected override void PaintOver(Painter painter)
    {
        // What is far from the line sinks into the dark.
        Color dark = Theme.Surface.Well.Color with { A = 255 };
        float outside = Size.X / 2 * (1 - 1 / _scale), edge = Edge / _scale;
        painter.Across(new(outside, 1, edge, Size.Y - 2), dark.Fade(.92f), dark with { A = 0 });
        painter.Across(new(Size.X - outside - edge, 1, edge, Size.Y - 2), dark with { A = 0 }, dark.Fade(.92f));
        float seen = 1 - Math.Clamp(_applause, 0, 1); // what is won needs no line
        foreach (float y in (ReadOnlySpan<float>)[0, Size.Y - Space + 2])
        {
            var mark = new Rect(Size.X / 2 - LineWidth / 2, y, LineWidth, Space - 2);
            painter.Shine(mark, Passing.Bright.Fade((.6f + .4f * _pulse) * seen), 1, Theme.Shadow.Glow);
            painter.Box(mark, Theme.Line.Focus.Fade(seen), 1);
        }
    }
}

/// <summary>When the reel ticks: quickly at first, then further and further apart.</summary>
public struct ReelTicks(float duration)
{
    float _elapsed, _sinceTick, _interval = CaseTuning.All.Reel.SoundsIntervalMin;

    /// <summary>True when it is time for one.</summary>
    public bool Pass(float seconds)
    {
        _elapsed += seconds;
        _sinceTick += seconds;
        if (_sinceTick <= _interval) return false;
        var reel = CaseTuning.All.Reel;
        _sinceTick = 0;
        _interval = Math.Clamp(_elapsed / duration / reel.SoundsSpeed, reel.SoundsIntervalMin, reel.SoundsIntervalMax);
        return true;
    }
}
