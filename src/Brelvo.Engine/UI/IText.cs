namespace Brelvo.Engine.UI;

/// <summary>Anything that shows a text, on the screen or in the world.</summary>
public interface IText
{
    string Text { get; set; }
}
