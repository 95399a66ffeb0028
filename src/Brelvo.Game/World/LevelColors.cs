namespace Brelvo.Game.World;

/// <summary>The colour of a stage, a platform or a gate. None never replaces a set colour.</summary>
public enum LevelColors
{
    White, Green, Violet, Purple, Yellow, Blue, LightBlue, Orange, Turquoise, Red, Pink, MidBlueViolet, MidRedPink, MidOrangeRed, None,
}
