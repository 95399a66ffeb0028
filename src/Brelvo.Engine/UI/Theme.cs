using Brelvo.Engine.Assets;
using Brelvo.Engine.Drawing;
using Brelvo.Engine.Time;

namespace Brelvo.Engine.UI;

/// <summary>
/// The one look of the interface, read from data/ui/theme.jsonc. Screens name what they mean (<c>Theme.Text.Secondary</c>,
/// <c>Theme.Type.Heading</c>, <c>Theme.Space.X4</c>) and hold no colour, size or duration of their own.
/// </summary>
public static class Theme
{
    static ThemeData? _data;
    static ThemeData Data => _data ??= DataFile.Read<ThemeData>("ui/theme.jsonc");

    public static SurfaceTones Surface => Data.Surface;
    public static ScrimTones Scrim => Data.Scrim;
    public static LineTones Line => Data.Line;
    public static TextTones Text => Data.Text;
    public static StatusTones Status => Data.Status;
    public static PartTones Part => Data.Part;
    public static AccentTones Accent => Data.Accent;
    public static TextStyles Type => Data.Type;
    public static Spaces Space => Data.Space;
    public static Radii Radius => Data.Radius;
    public static Strokes Stroke => Data.Stroke;
    public static Sizes Size => Data.Size;
    public static PageGrid Page => Data.Page;
    public static Shadows Shadow => Data.Shadow;
    public static StateLook State => Data.State;
    public static Motions Motion => Data.Motion;

    /// <summary>How much of what only decorates is drawn.</summary>
    public static Effects Effects { get; set; } = Effects.All;

    static (Color Base, Color Bright, double Since)? _turning;
    static (Color Base, Color Bright) _before;

    /// <summary>Fades the accent to another colour; everything that is painted with it follows.</summary>
    public static void TurnAccent(Color to, Color bright)
    {
        _before = (Accent.Base, Accent.Bright);
        _turning = (to, bright, Clock.RealNow);
    }

    internal static void Frame()
    {
        if (_turning is not var (to, bright, since)) return;
        float part = (float)(Clock.RealNow - since) / Motion.Accent;
        Accent.Base.Color = Color.Lerp(_before.Base, to, part);
        Accent.Bright.Color = Color.Lerp(_before.Bright, bright, part);
        if (part >= 1) _turning = null;
    }
}

/// <summary>Each holds what the ones before hold: flat plates; shadows and glows; the rarest things move; so do buttons that call.</summary>
public enum Effects { None, Glow, Moving, All }
