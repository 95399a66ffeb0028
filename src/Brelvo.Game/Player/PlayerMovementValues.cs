namespace Brelvo.Game.Player;

/// <summary>How the player moves: what a designer set, and where the movement stands now. Copied whole wherever it travels.</summary>
public struct PlayerMovementValues;
