namespace Brelvo.Game.App.Widgets;

/// <summary>Writes a label only while it is seen, and only when its text changes.</summary>
public sealed class TextUpdater : CanvasGroupVisibilityChecker
{
    Label? textMesh;

    protected override void OnStart() => GetText();

    public void TextUpdate(string text)
    {
        if (GetText() is { } label && IsVisible() && label.Text != text) label.Text = text;
    }

    public Label? GetText() => textMesh ??= Object as Label;
}
