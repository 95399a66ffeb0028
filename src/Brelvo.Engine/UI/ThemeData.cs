using Brelvo.Engine.UI.Fonts;

namespace Brelvo.Engine.UI;

/// <summary>What data/ui/theme.jsonc holds, name for name.</summary>
public sealed record ThemeData(
    SurfaceTones Surface, ScrimTones Scrim, LineTones Line, TextTones Text, StatusTones Status, PartTones Part, AccentTones Accent,
    TextStyles Type, Spaces Space, Radii Radius, Strokes Stroke, Sizes Size, PageGrid Page, Shadows Shadow, StateLook State, Motions Motion);

/// <summary>From the page up to the control each is lighter than the last; a well is sunk in.</summary>
public sealed record SurfaceTones(Tone Page, Tone Panel, Tone Card, Tone Control, Tone ControlHover, Tone ControlPressed, Tone Well, Tone HudPlate, Tone Popup);

/// <summary>What lies over the world behind pages and windows.</summary>
public sealed record ScrimTones(Tone Page, Tone Window, Tone Pause, Tone ResultLeft, Tone ResultRight, Tone Replay);

public sealed record LineTones(Tone Soft, Tone Normal, Tone Strong, Tone Focus);
public sealed record TextTones(Tone Primary, Tone Secondary, Tone Disabled, Tone OnAccent);
public sealed record StatusTones(Tone Success, Tone Warning, Tone Danger, Tone DangerFill, Tone Info);
public sealed record PartTones(Tone RowAlt, Tone RailEmpty, Tone RingTrack, Tone Chip, Tone ScrollTrack, Tone ScrollThumb);

/// <summary>Base for fills and lines, with dark text on it; bright for accent-coloured text.</summary>
public sealed record AccentTones(Tone Base, Tone Bright);

public sealed record TextStyles(
    TextStyle Caption, TextStyle CaptionStrong, TextStyle Body, TextStyle Label, TextStyle Lead,
    TextStyle LeadStrong, TextStyle Title, TextStyle Heading, TextStyle Display,
    TextStyle Numeral, TextStyle NumeralLarge, TextStyle NumeralHero, TextStyle NumeralResult, TextStyle Cover);

public sealed record Spaces(float X1, float X2, float X3, float X4, float X6, float X8, float X12);
public sealed record Radii(float Small, float Control, float Panel);
public sealed record Strokes(float Hair, float Normal, float SelectedBar);

public sealed record Sizes(
    float ButtonSmall, float Button, float ButtonLarge, float IconSmall, float Icon, float IconLarge,
    float TopBar, float Row, float RowLarge, float Tab, float Field, float Choice,
    float SwitchWidth, float SwitchHeight, float SwitchKnob, float Toggle, float SliderTrack, float SliderKnob,
    float ProgressThin, float Progress, float SegmentGap, float Scrollbar, float KeyCap, float Badge, float Dot,
    float WindowSmall, float WindowMedium, float WindowLarge, float WindowHeader, float WindowFooter, float Toast, float Tooltip);

/// <summary>How a page is divided: margins and columns across, title, content and key hints down.</summary>
public sealed record PageGrid(float Margin, float Column, float Gutter, float Title, float Top, float Bottom, float Hints)
{
    /// <summary>The width of a block that takes so many of the twelve columns.</summary>
    public float Columns(int count) => count * (Column + Gutter) - Gutter;
}

/// <summary>A shadow below something that floats.</summary>
public sealed record Shadow(float Down, float Blur, Tone Tone);
public sealed record Shadows(Shadow Popup, Shadow Window, Shadow Knob, Tone Text, float Glow, float GlowAlpha, float FocusAlpha);

/// <summary>Alphas of fills, and in units how far a pressed control sinks and how its ring lies around it.</summary>
public sealed record StateLook(float Disabled, float Selected, float Chip, float PressedDown, float Ring, float RingGap);

/// <summary>Seconds.</summary>
public sealed record Motions(float Instant, float Fast, float Normal, float Slow, float Count, float Page, float Toast, float Tooltip, float Accent);
