namespace Brelvo.Game.Gameplay;

/// <summary>A rock that floats in the background.</summary>
public class ParallaxObject : Component;
