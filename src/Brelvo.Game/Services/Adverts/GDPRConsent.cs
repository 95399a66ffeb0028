namespace Brelvo.Game.Services.Adverts;

/// <summary>Asks once whether adverts may be personal, and again whenever the player wants to change the answer.</summary>
public sealed class GDPRConsent : MonoSingleton<GDPRConsent>
{
    Canvas? _dialog;

    protected override void Init()
    {
        Object.KeepAcrossScenes();
        Listen(SettingsSetup.OnAskConsent, () => Run(ShowGDPRDialog));
    }

    /// <summary>Ends with the answer.</summary>
    public async Task ShowGDPRDialog(CancellationToken life)
    {
        if (_dialog.OrNone() != null) return;
        var view = new GDPRConsentView();
        var dialog = _dialog = new Canvas { Order = 100, FollowsInterfaceSize = true, Components = { view }, Children = { view.Window } };
        Scenes.Current.Add(_dialog);
        view.ActivateDialog();
        try { await MainThread.Until(() => dialog.IsDestroyed || !view.Window.ActiveSelf, life); }
        finally { dialog.Destroy(); }
    }
}
