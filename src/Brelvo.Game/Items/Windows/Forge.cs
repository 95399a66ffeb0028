using Brelvo.Game.Items.Widgets;

namespace Brelvo.Game.Items.Windows;

/// <summary>The table on which things become a new one: they draw together, melt into each other's light, and it breaks out.</summary>
public sealed class Forge : Layer
{
    /// <summary>Shares of the time: until then they only tremble, from there on all is light.</summary>
    const float Still = .18f, Bright = .86f;
    const int Rays = 18;
    const float Heart = 60, Halo = 110;

    readonly ItemFrame[] _cells;
    readonly Icon[] _signs;
    float _part;

    public Forge(ItemFrame[] cells)
    {
        _cells = cells;
        _signs = [.. cells.Skip(1).Select(_ => new Icon("plus") { IsSmall = true, Tone = Theme.Text.Disabled })];
        Add(new Row { Children = { cells.SelectMany((cell, i) => (Widget[])(i == 0 ? [cell] : [new Spacer(), _signs[i - 1], new Spacer(), cell])) } });
    }

    /// <param name="part">0 for a quiet table.</param>
    public void Show(float part)
    {
        _part = part;
        float way = Math.Clamp((part - Still) / (Bright - Still), 0, 1);
        way *= way;
        foreach (var sign in _signs) sign.Fade.Alpha = part > 0 ? 0 : 1;
        for (int i = 0; i < _cells.Length; i++)
        {
            var cell = _cells[i];
            float
                home = (i + .5f) / _cells.Length - .5f,
                tremble = part > 0 && Theme.Effects >= Effects.Moving ? (1 - way) * part * 2.5f * MathF.Sin(part * 160 + i * 2) : 0;
            cell.LocalPosition = new(-home * (Size.X - cell.Size.X) * way, tremble, 0);
            cell.LocalScale = new(1 - .45f * way);
            cell.Fade.Alpha = 1 - Math.Clamp((part - Bright) / (1 - Bright), 0, 1);
        }
    }

    protected override void PaintOver(Painter painter)
    {
        if (_part <= 0) return;
        var (middle, light) = (Size / 2, Mixed());
        float glow = Math.Clamp((_part - Still) / (1 - Still), 0, 1), burst = Math.Clamp((_part - Bright) / (1 - Bright), 0, 1);
        painter.Shadow(new Rect(middle, default).Grow(Heart), new Shadow(0, Halo, light.Fade(.8f * glow)), Heart);
        if (burst <= 0) return;
        for (int i = 0; i < Rays; i++)
        {
            var way = new Vector2(MathF.Cos(i * MathF.Tau / Rays + _part), MathF.Sin(i * MathF.Tau / Rays + _part) * .4f);
            painter.Line([middle + way * 40, middle + way * (60 + Size.X * .55f * burst)], 3 + 3 * (i % 2), Color.White.Fade(.5f * (1 - burst * burst)));
        }
        painter.Disc(middle, Heart, Color.White.Fade(burst));
    }

    /// <summary>The light of all that lies on the table; what comes out isn't told before its time.</summary>
    Color Mixed()
    {
        Color light = Color.White;
        for (int i = 0; i < _cells.Length; i++) if (_cells[i].Rarity is { } rarity) light = Color.Lerp(light, GameTheme.Of(rarity).Bright, 1f / (i + 1));
        return light;
    }
}
