/*
 * Asks the player whether adverts may be personal and writes the answer to the save. The
 * constructor builds the window closed, and ActivateDialog opens it. Both buttons and the way back
 * end in Answer, which stores the choice, closes the window and raises the events. GDPRConsent
 * waits until the window is no longer active, so the closing in Answer is what ends its wait.
 */
namespace Brelvo.Game.Services.Adverts;

/// <summary>The question whether adverts may be personal.</summary>
public sealed class GDPRConsentView : Component
{
    /// <summary>Its answer, as the save keeps it.</summary>
    internal const int NotAsked = -1, Accepted = 0, Declined = 1;

    public static readonly GameEvent OnConsentDialogClosed = new(), OnConsentDialogFirstClosed = new();

    public GDPRConsentView()
    {
        var decline = new Button("consent.decline") { OnClick = Decline };
        Window = new("consent.title")
        {
            ActiveSelf = false,
            OnBack = Decline, HearsEscape = true, FirstFocus = decline, // nobody agrees by accident
            Content =
            {
                new Label("consent.question") { Style = Theme.Type.Lead },
                new Row
                {
                    Gap = Theme.Space.X2, Margin = new(-Theme.Space.X3, 0),
                    Children = { ToRead("settings.privacy", OpenPrivacyPolicy), ToRead("settings.terms", OpenTermsOfUse) },
                },
            },
            Footer = { new Spacer(), decline, new Button("consent.accept") { Kind = ButtonKind.Primary, OnClick = Accept } },
        };
    }

    public Window Window { get; }

    static Button ToRead(string title, Action open) => new(title) { Kind = ButtonKind.Ghost, Format = ButtonFormat.Small, OnClick = open };

    public void OpenPrivacyPolicy() => ReadingWindow.Read(Links.Data.Privacy, "settings.privacy", Object);
    public void OpenTermsOfUse() => ReadingWindow.Read(Links.Data.Terms, "settings.terms", Object);

    public void ActivateDialog()
    {
        Window.Open();
        SoundPlayer.InstanceOrNone?.PlayBtOpenWindow();
    }

    public void Accept()
    {
        Answer(true, Accepted);
        SoundPlayer.InstanceOrNone?.PlayCheckBoxOn();
    }

    public void Decline()
    {
        Answer(false, Declined);
        SoundPlayer.InstanceOrNone?.PlayCheckBoxOff();
    }

    void Answer(bool consented, int answer)
    {
        // Read before the next line overwrites it, as the old value decides whether this was the
        // first answer. A save at -1 that becomes 0 raises both events; a later change from 0 to 1
        // raises only OnConsentDialogClosed.
        int before = SaveSettingsValues.NEW_NPA;
        (SaveSettingsValues.IS_CONSENTED, SaveSettingsValues.NEW_NPA) = (consented, answer);
        DebugLog.Write($"NPA == {answer}");
        Window.Close();
        // Raised after the save is written, because AnalyticsManager reads IS_CONSENTED from it
        // when it hears this.
        OnConsentDialogClosed.Raise();
        if (before == NotAsked) OnConsentDialogFirstClosed.Raise();
    }
}
