namespace Brelvo.Engine.UI;

/// <summary>What a pointer did to a widget.</summary>
public class PointerEvent;
