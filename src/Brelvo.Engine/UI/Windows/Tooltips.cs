using Brelvo.Engine.Objects;
using Brelvo.Engine.Time;
using Brelvo.Engine.UI.Controls;

namespace Brelvo.Engine.UI.Windows;

/// <summary>Shows the <see cref="Widget.Hint"/> of what the pointer rests on, or a text that had no room there, above everything else.</summary>
sealed class Tooltips : Canvas
{
    const int Front = 10_000;
    const float Distance = 8;

    static Tooltips? _one;

    readonly Label _text = new() { Tone = Theme.Text.Secondary };
    readonly Panel _plate;
    Widget? _over;
    double _since;

    Tooltips()
    {
        Order = Front;
        FollowsInterfaceSize = true;
        _plate = new Panel
        {
            Surface = Theme.Surface.Popup, Border = Theme.Line.Normal, Shadow = Theme.Shadow.Popup, Padding = Theme.Space.X3, MaxWidth = Theme.Size.Tooltip,
            CatchesPointer = false, ActiveSelf = false, Children = { _text }, Components = { new Appearing() },
        };
        Add(_plate);
    }

    /// <summary>Once a frame, with what lies under the pointer.</summary>
    public static void Follow(Widget? over)
    {
        while (over is { Hint: null } and not Control) over = over.Parent as Widget;
        if (_one == null && over == null) return;
        if (_one.OrNone() == null) Scenes.Lasting.Add(_one = new Tooltips());
        _one!.Look(over.OrNone());
    }

    /// <summary>A control whose text had to be shortened tells it whole.</summary>
    static string? CutText(Widget widget)
    {
        if (widget is Label { IsCut: true } label) return label.Text;
        foreach (var child in widget.Shown) if (CutText(child) is { } found) return found;
        return null;
    }

    void Look(Widget? over)
    {
        if (over != _over)
        {
            (_over, _since) = (over, Clock.RealNow);
            if (_plate.ActiveSelf) _plate.Get<Appearing>()!.Leave();
        }
        if (over == null || _plate.ActiveSelf || Clock.RealNow - _since < Theme.Motion.Tooltip) return;
        if (over.Hint != null) _text.Key = over.Hint;
        else if (CutText(over) is { } whole) _text.Text = whole;
        else return;
        var box = over.PixelBox;
        var room = Canvases.ScreenSize / Density;
        var size = _plate.Measure(room);
        float left = Math.Clamp(box.Center.X / Density - size.X / 2, Distance, MathF.Max(room.X - size.X - Distance, Distance));
        var owner = OwnerOf(over).PixelBox;
        float below = owner.Bottom / Density + Distance, above = owner.Y / Density - Distance - size.Y;
        bool goesAbove = below + size.Y > room.Y || above >= 0 && HidesMainButton(over, new(new(left, below), size));
        _plate.Place = new(Anchor.TopLeft, left, goesAbove ? above : below);
        _plate.SetActive(true);
    }

    /// <summary>The control that it is a part of: its other words stay in sight.</summary>
    static Widget OwnerOf(Widget part)
    {
        for (Widget? around = part; around != null; around = around.Parent as Widget) if (around is Control) return around;
        return part;
    }

    /// <summary>What the player most likely wants next stays in sight.</summary>
    bool HidesMainButton(Widget over, Rect plate) =>
        Canvases.Front() is { } front && Canvases.Controls(front).Any(
            control => control is Button { Kind: ButtonKind.Primary } && control != over
                && control.PixelBox.Overlap(new(plate.Corner * Density, plate.Size * Density)) is { Width: > 0, Height: > 0 });
}
