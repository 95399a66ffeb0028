namespace Brelvo.Game.Gameplay.Tricks;

/// <summary>A rule that watches the movement and scores when the player meets it.</summary>
public abstract class Trick : Component;
