namespace Brelvo.Game.Cases;

/// <summary>A pattern that the player lays on his platforms.</summary>
public class PlatformSkinInformation;
