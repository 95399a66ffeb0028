/*
 * Lays out and draws one cell. ArrangeContent decides which labels are seen and where they lie.
 * Paint then takes one of three ways: a free place, a secret one, or the full cell, built from the
 * back forward: glow, card, tint, picture, sheen, border, choice outline, segments, marks. Rarity
 * is asked before secrecy, so a cell without a rarity is drawn as free even when it is secret. The
 * marks read from the labels whether they are active and where they lie, so the layout has to come
 * first.
 */
using Brelvo.Game.Items.Models;

using Brelvo.Engine.UI.Fonts;

namespace Brelvo.Game.Items.Widgets;

public sealed partial class ItemFrame
{
    /// <summary>
    /// Has to match the number of rarities: a rarity lights its own number plus one, and nothing is
    /// drawn past the eighth segment.
    /// </summary>
    const int Ranks = 8;
    /// <summary>
    /// SheenSeconds times two things: the pause from one sheen to the next, and one colour step of
    /// the turning frame.
    /// </summary>
    const float SheenSeconds = 4, SheenWidth = 26, Dim = .4f, SmallName = .82f;

    TextBlock? _secret;

    static Vector2 SizeOf(ItemFormat format) => format switch { ItemFormat.Large => new(120, 140), ItemFormat.Medium => new(88), _ => new(52) };

    float Inset => Format == ItemFormat.Small ? 5 : 8;

    protected override void ArrangeContent(Vector2 size)
    {
        _name.SetActive(Format == ItemFormat.Large && Rarity != null);
        _count.SetActive(Format != ItemFormat.Small && Count > 1);
        // A long name is written smaller, then it comes nearer to the frame, and one that is longer still ends there.
        float side = 8;
        // Back to full size first, since an earlier pass may have left the small zoom. In a cell
        // 120 wide the name gets 104; if cut, 104 / .82 = 126.8 at the small size; if still cut,
        // 112 / .82 = 136.6 with margins of 4. Each width is divided by the zoom because the label
        // measures before it is scaled.
        _name.Zoom = 1;
        _name.Measure(new(size.X - 2 * side, 18));
        if (_name.IsCut) _name.Measure(new((size.X - 2 * side) / (_name.Zoom = SmallName), 18));
        if (_name.IsCut) _name.Measure(new((size.X - 2 * (side = 4)) / SmallName, 18));
        _name.Arrange(new(side, size.Y - 32, (size.X - 2 * side) / _name.Zoom, 18));
        _count.Arrange(new(0, size.Y - (Format == ItemFormat.Large ? 52 : 32), size.X - 7, 16), Align.End); // no blade lies there
        _level.SetActive(Format == ItemFormat.Large && Rarity != null && Level > 0);
        _level.Arrange(new(size.X - 7 - Theme.Size.Badge, SignsTop, Theme.Size.Badge, 16));
    }

    protected override void Paint(Painter painter)
    {
        var box = new Rect(default, Size);
        if (Rarity is not { } rarity) { PaintFree(painter, box); return; }
        if (IsSecret) { PaintSecret(painter, box); return; }
        var look = GameTheme.Of(rarity);
        // One factor fades glow, tint, picture, border, lit segments and text together; the card
        // and the marks keep their full strength.
        float strength = IsUnavailable || !IsUsable ? Dim : 1, radius = Theme.Radius.Control;
        painter.Foreground = Theme.Text.Primary.Fade(strength);

        painter.Shine(box, look.Base.Fade(look.GlowAlpha * strength), radius, look.Glow);
        painter.Box(box, Theme.Surface.Card, radius);
        painter.Box(box, look.Base.Fade(0), look.Base.Fade(look.Plate * strength), radius);
        // An item without a picture leaves the place empty: Picture is only used when no Item is
        // set.
        if (Item != null) { if (ItemPicture.Find(Item) is { } part) painter.Picture(ItemPicture.All, PictureBox, Color.White.Fade(strength), part); }
        else if (Picture != null) painter.Picture(Picture, PictureBox, Color.White.Fade(strength));
        if (rarity == SkinItemRarity.ExceedinglyRare && Theme.Effects >= Effects.Moving) PaintSheen(painter, box);
        PaintBorder(painter, box, look, strength);
        if (IsChosen) painter.Outline(box.Grow(2), Theme.Line.Focus, Theme.Stroke.Normal, radius + 2);
        PaintSegments(painter, look, (int)rarity + 1, strength);
        PaintMarks(painter);
    }

    /// <summary>
    /// At the usual sizes the picture's side is 92 for Large (the smaller of 120 - 28 and 140 -
    /// 48), 64 for Medium and 40 for Small.
    /// </summary>
    Rect PictureBox => Format switch
    {
        ItemFormat.Large => Middle(MathF.Min(Size.X - 28, Size.Y - 48)),
        ItemFormat.Medium => new(12, 8, Size.X - 24, Size.X - 24),
        _ => new(6, 4, Size.X - 12, Size.X - 12),
    };

    // Above the name, also where a cell was given another size.
    Rect Middle(float side) => new((Size.X - side) / 2, (Size.Y - 28 - side) / 2, side, side);

    void PaintBorder(Painter painter, Rect box, GameTheme.RarityLook look, float strength)
    {
        Color top = look.Bright, bottom = look.Base;
        if (look.Third is { } third)
        {
            // The rarest of all: its colours wander slowly around the frame.
            float turn = Theme.Effects < Effects.Moving ? 0 : (float)(Clock.RealNow / SheenSeconds % 3);
            // The whole part of turn picks the step, the rest blends within it. After 6 seconds
            // turn is 1.5: the top is halfway from the third colour to the base, the bottom
            // halfway from bright to third. The ring repeats its first two colours so that at + 2
            // stays inside it and the round closes without a jump after 12 seconds. At 0 it equals
            // the still frame.
            int at = (int)turn;
            ReadOnlySpan<Color> ring = [look.Base, look.Bright, third, look.Base, look.Bright];
            (top, bottom) = (Color.Lerp(ring[at + 1], ring[at + 2], turn - at), Color.Lerp(ring[at], ring[at + 1], turn - at));
        }
        painter.Outline(box, top.Fade(strength), bottom.Fade(strength), look.Frame, Theme.Radius.Control);
    }

    void PaintSheen(Painter painter, Rect box)
    {
        // Goes from 0 to 1 in the first .8 of every 4 seconds; past 1 nothing is drawn until the
        // next round.
        float way = (float)(Clock.RealNow % SheenSeconds) / .8f;
        if (way >= 1) return;
        var before = painter.Clip(box.Grow(-2));
        // Starts and ends one sheen width outside the box, so the slanted band slides in and out;
        // the clip keeps it off the frame.
        float x = way * (box.Width + 2 * SheenWidth) - SheenWidth;
        painter.Line([new(x + SheenWidth, 0), new(x - SheenWidth, box.Height)], SheenWidth, Color.White.Fade(.16f));
        painter.Unclip(before);
    }

    void PaintSegments(Painter painter, GameTheme.RarityLook look, int lit, float strength)
    {
        // The gaps come off before the width is shared: a cell 120 wide has (120 - 16 - 14) / 8 =
        // 11.25 for each segment, a small one of 52 has (52 - 10 - 7) / 8 = 4.375.
        float height = Format == ItemFormat.Small ? 2 : 3, gap = Format == ItemFormat.Small ? 1 : 2, width = (Size.X - 2 * Inset - gap * (Ranks - 1)) / Ranks;
        for (int i = 0; i < Ranks; i++)
            painter.Box(
                new(Inset + i * (width + gap), Size.Y - Inset - height + 1, width, height),
                i < lit ? look.Bright.Fade(strength) : Theme.Part.RailEmpty, 1);
    }

    const float SignsTop = 8;

    // What the item is stands at the right, what the player made of it at the left.
    void PaintSigns(Painter painter)
    {
        // Starts below the level when that is shown. Only a sign that is drawn moves y on, so a
        // missing one leaves no hole.
        float y = SignsTop + (_level.ActiveSelf ? 18 : 0);
        Sign(IsUnique, "crown");
        Sign(IsSpecial, "medal");
        Sign(HasLight, "energy");

        void Sign(bool isSo, string icon)
        {
            if (!isSo) return;
            painter.Icon(icon, new(Size.X - 8 - 14, y, 14, 14), Theme.Text.Secondary);
            y += 17;
        }
    }

    void PaintMarks(Painter painter)
    {
        if (Format == ItemFormat.Large) PaintSigns(painter);
        if (_count.ActiveSelf)
            painter.Box(
                _count.Box with { X = _count.Box.X - 7, Width = _count.Box.Width + 14 },
                Theme.Surface.Well.Fade(.8f), Theme.Radius.Small);
        if (IsNew) painter.Disc(new(Size.X - 3, 3), Theme.Size.Dot * .6f, Theme.Accent.Base);
        // The marks share one column: each one drawn pushes the next down by its height and 3, and
        // the last needs no push.
        var mark = new Rect(7, 7, Theme.Size.Badge, Theme.Size.Badge);
        if (IsFavourite)
        {
            painter.Box(mark, Theme.Surface.Well.Fade(.8f), Theme.Radius.Small);
            painter.Icon("star-full", mark.Grow(-2), Theme.Text.Primary);
            mark = mark with { Y = mark.Bottom + 3 };
        }
        if (IsReceived)
        {
            painter.Box(mark, Theme.Surface.Well.Fade(.8f), Theme.Radius.Small);
            painter.Icon("check", mark.Grow(-2), Theme.Status.Success);
        }
        if (!IsEquipped) return;
        painter.Box(mark, Theme.Accent.Base, Theme.Radius.Small);
        painter.Icon("check", mark.Grow(-2), Theme.Text.OnAccent);
    }

    void PaintSecret(Painter painter, Rect box)
    {
        // Made at the first secret paint and kept, so other cells carry no text block for it.
        if (_secret == null) (_secret = new()).Set("?", Theme.Type.Display);
        painter.Box(box, Theme.Surface.Card, Theme.Surface.Well, Theme.Radius.Control);
        painter.Outline(box, Theme.Line.Normal, Theme.Stroke.Hair, Theme.Radius.Control);
        painter.Text(_secret, new(0, (box.Height - Theme.Type.Display.Line) / 2, box.Width, Theme.Type.Display.Line), Theme.Text.Disabled, Align.Center);
    }

    void PaintFree(Painter painter, Rect box)
    {
        painter.Box(box, Theme.Surface.Well, Theme.Radius.Control);
        painter.Dashes(box, Theme.Line.Normal, Theme.Stroke.Normal, 6, 5);
        painter.Icon("plus", new(box.Center - new Vector2(12), new(24)), Theme.Text.Secondary);
    }
}
