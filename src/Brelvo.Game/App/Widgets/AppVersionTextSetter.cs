/*
 * Copies Application.Version into the label whenever the component is enabled.
 */
namespace Brelvo.Game.App.Widgets;

/// <summary>Writes the program's version.</summary>
public sealed class AppVersionTextSetter : Component
{
    public required Label _textAppVersion;

    protected override void OnEnable() => _textAppVersion.Text = Application.Version;
}
