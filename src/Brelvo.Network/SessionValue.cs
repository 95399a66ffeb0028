namespace Brelvo.Network;

/// <summary>A property of a session: a whole number or a text.</summary>
public readonly record struct SessionValue(int Number, string? Text)
{
    public static implicit operator SessionValue(int number) => new(number, null);
    public static implicit operator SessionValue(string text) => new(0, text);
    public override string ToString() => Text ?? Number.ToString();
}
