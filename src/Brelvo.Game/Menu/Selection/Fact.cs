namespace Brelvo.Game.Menu.Selection;

/// <summary>A value with its small name above.</summary>
public class Fact : Column
{
    readonly Row _line = new() { Gap = Theme.Space.X1 };

    public Fact(string name)
    {
        _line.Add(Value);
        Children.Add([new Label(name) { IsNote = true }, _line]);
    }

    public Label Value { get; } = new() { Style = Theme.Type.LeadStrong };

    /// <summary>Something smaller behind the value.</summary>
    public Label After { set => _line.Add(value); }

    /// <summary>An icon before the value.</summary>
    public Icon Icon { set => _line.Add(value).SetFirst(); }
}
