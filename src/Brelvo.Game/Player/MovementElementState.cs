namespace Brelvo.Game.Player;

/// <summary>A timed push: a template that a designer wrote, or its live copy on the player.</summary>
public class MovementElementState;
