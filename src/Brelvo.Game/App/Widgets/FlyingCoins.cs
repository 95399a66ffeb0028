namespace Brelvo.Game.App.Widgets;

/// <summary>Coins or likes that fly from where they were won to the player's purse. Where none is in sight they rise and fade.</summary>
public sealed class FlyingCoins : Widget
{
    const int Count = 7;
    const float Seconds = .45f, Late = .3f, Side = 20, Burst = 46, Rise = 110;

    readonly (string Icon, Tone Tone) _look;
    readonly Vector2 _from, _to;
    readonly bool _fades;
    float _part;

    FlyingCoins(CurrencyType currency, Vector2 from, Vector2? purse, Tone? tone = null)
    {
        (Place, AlignX, AlignY) = (Anchor.Fill, Align.Stretch, Align.Stretch);
        var look = GameTheme.Of(currency);
        (_look, _from, _to, _fades) = ((look.Icon, tone ?? look.Tone), from, purse ?? from - new Vector2(0, Rise), purse == null);
        Add(new WhileActive(life => Tweens.Value(0, 1, Seconds, part => _part = part, Ease.Linear).InRealTime().WhenDone(Destroy).Play(life)));
    }

    public static void Show(Widget from, CurrencyType currency)
    {
        if (from.Canvas is not { } canvas) return;
        Component? purse = currency == CurrencyType.Likes ? canvas.Find<LikesWalletUI>() : canvas.Find<CurrencyUI>();
        canvas.Add(new FlyingCoins(currency, Middle(from), purse?.Object.Children.OfType<Icon>().First() is { } icon ? Middle(icon) : null));
    }

    /// <summary>To somebody else than the player.</summary>
    /// <param name="tone">Tells whose they are.</param>
    public static void Show(Widget from, Widget to, CurrencyType currency, Tone tone) =>
        from.Canvas?.Add(new FlyingCoins(currency, Middle(from), Middle(to), tone));

    static Vector2 Middle(Widget widget) => widget.PixelBox.Center / widget.Canvas!.Density;

    // They burst apart, then each finds its way; the last one leaves a little later than the first.
    protected override void Paint(Painter painter)
    {
        for (int i = 0; i < Count; i++)
        {
            float way = Math.Clamp(_part * (1 + Late) - Late * i / Count, 0, 1);
            if (way is 0 or 1) continue;
            var aside = _from + Burst * new Vector2(MathF.Cos(i * 2.4f), MathF.Sin(i * 2.4f));
            float there = way * way;
            var at = Vector2.Lerp(Vector2.Lerp(_from, aside, MathF.Min(way * 3, 1)), _to, there);
            painter.Icon(_look.Icon, new(at - new Vector2(Side / 2), new(Side)), _look.Tone.Fade(_fades ? 1 - there : 1));
        }
    }
}
