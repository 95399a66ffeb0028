/*
 * Shows one explanatory text with a single button, and marks the tutorial as completed whenever
 * Disable closes the window.
 */
namespace Brelvo.Game.Menu.Windows;

/// <summary>Explains the hard levels when the player first comes to them.</summary>
public sealed class HardmodTutorialWindow : MenuWindow
{
    public HardmodTutorialWindow() : base("selection.hard_title")
    {
        Content.Add(new Label("selection.hard_text") { Style = Theme.Type.Lead, Tone = Theme.Text.Secondary });
        Footer.Add([new Spacer(), new Button("menu.understood") { Kind = ButtonKind.Primary, OnClick = Disable }]);
    }

    public override void Disable()
    {
        // Set before the base call, so the flag already stands when the window closes.
        SaveManager.HARDMOD_TUTORIAL_IS_COMPLETED = true;
        base.Disable();
    }
}
