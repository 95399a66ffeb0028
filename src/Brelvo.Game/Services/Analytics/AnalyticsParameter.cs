namespace Brelvo.Game.Services.Analytics;

/// <summary>What an event tells besides its name.</summary>
/// <param name="Value">A text or a whole number.</param>
public readonly record struct AnalyticsParameter(string Name, object Value)
{
    public AnalyticsParameter(string name, string value) : this(name, (object)value) { }
    public AnalyticsParameter(string name, double value) : this(name, (object)value) { }
    public AnalyticsParameter(string name, long value) : this(name, (object)value) { }
}
