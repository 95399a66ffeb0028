namespace Brelvo.Game.World;

/// <summary>The kind of a platform, and of a pattern that fits it.</summary>
public enum PlatformType { None, Surf, Bhop }
