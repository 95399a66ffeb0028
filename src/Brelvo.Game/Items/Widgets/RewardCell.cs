namespace Brelvo.Game.Items.Widgets;

public enum RewardState { OutOfReach, Ready, Taken }

/// <summary>
/// Something to be earned: what it is, what earns it, and how far the player is. Only one that is ready shines, and it says
/// in a word what a click does.
/// </summary>
public class RewardCell : Control, IPointerClick
{
    const float StampSize = 4, StampSeconds = .16f, Blow = .05f, BlowSeconds = .24f;
    const float Dim = .5f, Coming = .85f, RoomForSign = 130, RoomForEdge = 80;

    readonly Label
        _name = new() { Style = Theme.Type.Caption, MostLines = 1, Grow = 1 },
        _foot = new() { Style = Theme.Type.CaptionStrong, MostLines = 1, TextAlign = Align.Center };
    readonly Icon _mark = new("lock") { IsSmall = true };
    readonly Row _head = new() { Gap = Theme.Space.X1, MinHeight = Theme.Type.Caption.Line };
    readonly Column _lines = new() { Gap = 2 };
    readonly Row _what = new() { Gap = Theme.Space.X1, Pack = Align.Center, Grow = 1 }, _end = new() { Gap = Theme.Space.X1, Pack = Align.Center };
    readonly Tween _stamp;

    public RewardCell()
    {
        (MinHeight, Grow) = (88, 1);
        _head.Children.Add([_name, _mark]);
        _end.Add(_foot);
        _lines.Children.Add([_head, _what, _end]);
        Add(_lines);
        _stamp = new Sequence
        {
            Tweens.Scale(_mark, Vector3.One, StampSeconds, Ease.InQuad),
            () => Sounds.Play("Equip drop"),
            Tweens.Punch(this, new(-Blow), BlowSeconds, 1),
        }.InRealTime();
    }

    /// <summary>What earns it: "Gold time", "Day 12".</summary>
    public Label Goal => _name;

    /// <summary>What exactly has to be reached; a ready one says "Take" in its place.</summary>
    public string Condition { get; set { field = value; Refresh(); } } = "";

    /// <summary>The reward itself: an <see cref="Amount"/>, a picture with a number.</summary>
    public PartList<SceneObject> What => _what.Children;

    /// <summary>Shows another reward in place of the last one.</summary>
    /// <param name="name">Its name by the key, told where the pointer rests on it.</param>
    public void Fill(string? name, params IEnumerable<Widget> what)
    {
        State = RewardState.OutOfReach;
        (_what.Hint, _what.CatchesPointer) = (name, name != null);
        _what.Refill(what);
    }

    /// <summary>Without the line above the reward. That it was taken is said below.</summary>
    public bool IsSmall
    {
        set
        {
            _head.SetActive(!value);
            (value ? _end : _head).Add(_mark);
            if (value) _mark.SetFirst();
            Refresh();
        }
    }

    /// <summary>For something special: the cell has the colour of its rarity.</summary>
    public SkinItemRarity? Rarity { get; set; }

    /// <summary>Who takes it feels that: the mark is stamped on it, and what it pays flies to his purse.</summary>
    public RewardState State
    {
        get;
        set
        {
            bool isJustTaken = field == RewardState.Ready && value == RewardState.Taken && IsActive;
            field = value;
            Refresh();
            if (!isJustTaken) return;
            _mark.LocalScale = new(StampSize);
            _stamp.Play(Fade);
            if (_what.Children.OfType<Amount>().FirstOrDefault() is { } pay) FlyingCoins.Show(pay, pay.Currency);
        }
    }

    /// <summary>A ready one was clicked.</summary>
    public Action? OnClick { get; set; }

    /// <summary>One that can't be taken now was clicked, to see more of what it holds.</summary>
    public Action? OnLook { get; set; }

    /// <summary>The word on a ready one, by its key.</summary>
    public string Call { get; set { field = value; Refresh(); } } = "rewards.take";

    /// <summary>Only time has to pass: nothing is locked, and what comes can be seen.</summary>
    public bool ComesByItself { get; set { field = value; Refresh(); } }

    /// <summary>It also takes the premium pass.</summary>
    public bool IsForPass { get; set { field = value; Refresh(); } }

    /// <summary>Says at a glance how it is earned; it has the place of the lock. That it was taken is said below, where it cuts no name.</summary>
    protected Icon Sign
    {
        set
        {
            _head.Add(_sign = value).SetFirst();
            _end.Add(_mark).SetFirst();
        }
    }
    Icon? _sign;

    /// <summary>So much of a currency.</summary>
    public static RewardCell Of(CurrencyType currency, double amount) => new() { What = { new Amount(currency, amount) { IsReward = true } } };

    /// <summary>Anything that has a picture.</summary>
    public static RewardCell Of(Texture picture, string text) => new()
    {
        What =
        {
            new Image { Picture = picture, Width = 48, Height = 48, Margin = new(0, -8) },
            new Label { Text = text, Style = Theme.Type.Label },
        },
    };

    /// <summary>Anything that has an icon.</summary>
    public static RewardCell Of(string icon, Tone tone, string text) =>
        new() { What = { new Icon(icon) { Tone = tone }, new Label { Text = text, Style = Theme.Type.Label } } };

    void Refresh()
    {
        _mark.SetActive(State == RewardState.Taken || State == RewardState.OutOfReach && _sign == null && !ComesByItself && _head.ActiveSelf);
        _mark.Show(State == RewardState.Taken ? "check" : IsForPass ? "crown" : "lock");
        _mark.Tone = State == RewardState.Taken ? Theme.Status.Success : IsForPass ? Theme.Status.Warning : Theme.Text.Disabled;
        if (State == RewardState.Ready) _foot.Key = Call; else _foot.Text = Condition;
        _foot.SetActive(State == RewardState.Ready || Condition != "");
        _foot.Tone = State == RewardState.Ready ? Theme.Text.OnAccent : Theme.Text.Secondary;
        _name.Tone = State == RewardState.Ready ? Theme.Text.Primary : Theme.Text.Secondary;
        _what.Fade.Alpha = State == RewardState.Ready ? 1 : State == RewardState.OutOfReach && ComesByItself ? Coming : Dim;
    }

    // In a narrow cell the words need all the room.
    protected override Vector2 MeasureContent(Vector2 offered)
    {
        _sign?.SetActive(offered.X >= RoomForSign);
        _lines.Padding = new(offered.X >= RoomForEdge ? Theme.Space.X2 + 2 : Theme.Space.X1, Theme.Space.X2);
        return base.MeasureContent(offered);
    }

    public override void Submit() { if (IsUsable) (State == RewardState.Ready ? OnClick : OnLook)?.Invoke(); }
    public void OnPointerClick(PointerEvent pointer) { if (IsUse(pointer)) Submit(); }

    protected override void Paint(Painter painter)
    {
        var box = new Rect(default, Size);
        painter.Box(box, Theme.Surface.Card, Theme.Radius.Control);
        if (Rarity is { } rarity)
        {
            var (look, strength) = (GameTheme.Of(rarity), State == RewardState.Taken ? Dim : 1);
            painter.Box(box, look.Base.Fade(0), look.Base.Fade(look.Plate * strength), Theme.Radius.Control);
            painter.Outline(box, look.Bright.Fade(.5f * strength), look.Base.Fade(.5f * strength), Theme.Stroke.Hair, Theme.Radius.Control);
        }
        if (State != RewardState.Ready) return;
        painter.Box(box, Theme.Accent.Base.Fade(Theme.State.Selected * (1 + Light)), Theme.Radius.Control);
        painter.Outline(box, Theme.Accent.Base, Theme.Stroke.Normal, Theme.Radius.Control);
        // The word lies on a bar of the accent's colour, as on a button.
        var foot = _foot.PixelBox;
        float top = (foot.Y - PixelBox.Y) / painter.Density;
        painter.Box(new(Theme.Space.X2, top - 2, Size.X - 2 * Theme.Space.X2, _foot.Size.Y + 4), Theme.Accent.Base, Theme.Radius.Small);
    }
}
