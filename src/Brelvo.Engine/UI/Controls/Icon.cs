using Brelvo.Engine.UI.Painting;

namespace Brelvo.Engine.UI.Controls;

/// <summary>One of the icons in data/ui/icons.jsonc, in one colour.</summary>
public class Icon : Widget
{
    int _number;

    public Icon(string name) { Name = name; _number = Icons.Number(name); Width = Height = Theme.Size.Icon; }

    /// <summary>For a place beside small text.</summary>
    public bool IsSmall { init => Width = Height = value ? Theme.Size.IconSmall : Theme.Size.Icon; }

    /// <summary>Another icon in its place.</summary>
    public void Show(string name) => _number = Icons.Number(name);

    /// <summary>Without one it takes the colour of what it stands on.</summary>
    public Tone? Tone { get; set; }

    protected override void Paint(Painter painter) => painter.Icon(_number, new(default, Size), Tone?.Color ?? painter.Foreground);
}
