namespace Brelvo.Engine.UI.Controls;

/// <summary>Shows or takes a value between 0 (or its own least) and a largest one.</summary>
public interface IGauge
{
    float Value { get; set; }
    float Max { get; set; }
}
