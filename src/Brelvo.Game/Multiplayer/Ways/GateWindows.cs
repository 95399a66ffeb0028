/*
 * Windows that tell the player why he can't race yet. Each gets its text and a button to put it
 * off from GateWindow, and adds one action of its own. MultiplayerStartScreen.CanPlayMultiplayer
 * decides which one opens.
 */
using Brelvo.Game.Services;

namespace Brelvo.Game.Multiplayer.Ways;

/// <summary>What stands before the races, and what the player can do about it.</summary>
abstract class GateWindow : MenuWindow
{
    readonly Label _text;

    protected GateWindow(string title) : base(title)
    {
        // The key follows from the title's: "races.update" leads to "races.update_text", so both
        // must exist.
        Content.Add(_text = new Label($"{title}_text") { Style = Theme.Type.Lead, Tone = Theme.Text.Secondary });
        Footer.Add([new Button("races.not_now") { OnClick = Disable }, new Spacer()]);
    }

    protected object Value { set => _text.Values = [value]; }
    /// <summary>By its key.</summary>
    protected string Text { set => _text.Key = value; }

    protected Button Add(string text, Action act)
    {
        var button = new Button(text) { Kind = ButtonKind.Primary, OnClick = act };
        Footer.Add(button);
        return button;
    }
}

/// <summary>The computer has no network.</summary>
sealed class InternetConnectionFailedWindow : GateWindow
{
    public InternetConnectionFailedWindow() : base("races.offline") => Add("races.try_again", TryAgain);

    public override void Activate()
    {
        // A failed try leaves the other text behind, so each opening starts with the first one
        // again.
        Text = "races.offline_text";
        base.Activate();
    }

    void TryAgain()
    {
        if (MultiplayerStartScreen.IsConnected) { Disable(); return; }
        Text = "races.still_offline";
        Sounds.Play("Error message");
    }
}

/// <summary>The publisher lets only those race who are signed in.</summary>
sealed class MenuAuthorizationWindow : GateWindow
{
    public MenuAuthorizationWindow() : base("races.sign_in")
    {
        Add("menu.sign_in", GPGManager.SignIn);
        // Closes by itself once the sign-in is reported, and listens only while the window is
        // active.
        Add(new WhileActive(life => life.Listen(GPGManager.OnGPGSigned, Disable)));
    }
}

/// <summary>The others play a newer version.</summary>
sealed class NeedUpdateWindow : GateWindow
{
    readonly Button _update;

    public NeedUpdateWindow() : base("races.update") => _update = Add("races.update_now", () => Link.Open(SocialButton.Update));

    /// <summary>
    /// The setting holds the accepted versions with '_' between them. "1.4_1.5" lets in exactly
    /// these two; 1.5.1 is turned away, as whole parts are compared.
    /// </summary>
    public static bool MultiplayerAppVersionIsCorrect() => RemoteConfigController.MultiplayerNeedUpdateApp.Split('_').Contains(Application.Version);

    public override void Activate()
    {
        // The last one listed is shown: "1.5" of "1.4_1.5".
        Value = RemoteConfigController.MultiplayerNeedUpdateApp.Split('_')[^1];
        _update.SetActive(SocialButton.Update != "");
        base.Activate();
    }
}
