using Brelvo.Engine.UI;

namespace Brelvo.Game.App;

/// <summary>Keeps a text in the player's language, on the screen or in the world.</summary>
public sealed class LocalizationUIText : Component
{
    /// <summary>Its name in the tables under data/texts.</summary>
    public string Key = "";
    /// <summary>What shows it; when unset, the text on the same object.</summary>
    public IText? Text;

    public void UpdateTextLocalization()
    {
        if (Text != null) Text.Text = LocalizationManager.GetLocalization(Key, this);
    }

    protected override void OnStart()
    {
        Text ??= Object as IText ?? Get<IText>();
        UpdateTextLocalization();
        Listen(LocalizationManager.OnLanguageChanged, UpdateTextLocalization);
    }
}
