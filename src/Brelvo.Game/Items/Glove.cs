namespace Brelvo.Game.Items;

/// <summary>What a hand can wear. Its finish comes on top.</summary>
public enum Glove { Bare, Fingerless, Wrapped, Plated, Taloned, Bracer, Crystal, Orbit }
