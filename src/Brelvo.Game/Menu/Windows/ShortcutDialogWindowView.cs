using Brelvo.Game.Services.Portals;

namespace Brelvo.Game.Menu.Windows;

/// <summary>Whether an icon of the game shall lie on the desktop.</summary>
public sealed class ShortcutDialogWindowView : MenuWindow
{
    readonly Amount _reward = new(CurrencyType.SurfCoin) { IsReward = true };
    readonly Label _failed = new("shortcut.failed") { Tone = Theme.Status.Danger };

    public ShortcutDialogWindowView() : base("shortcut.title")
    {
        Content.Add([new Label("shortcut.text") { Style = Theme.Type.Lead, Tone = Theme.Text.Secondary }, _reward, _failed]);
        var add = new Button("shortcut.add") { Kind = ButtonKind.Primary, OnClick = AddShortcut };
        Footer.Add(
        [
            new Button("review.never") { Kind = ButtonKind.Ghost, OnClick = NeverAddShortCut, ActiveSelf = YandexWebGL.CanShowShortcutDialog },
            new Spacer(),
            new Button("review.later") { OnClick = Disable },
            add,
        ]);
        FirstFocus = add;
    }

    /// <param name="reward">0 when it was paid before.</param>
    public void Activate(int reward)
    {
        _reward.Value = reward;
        _reward.SetActive(reward > 0);
        _failed.SetActive(false);
        Activate();
    }

    // A portal adds it itself and tells when it is there. On a desktop we do both.
    void AddShortcut()
    {
        if (YandexWebGL.CanShowShortcutDialog) return;
        if (DesktopIcon.Add()) YandexWebGL.OnShortcutAdded.Raise(); else _failed.SetActive(true);
    }

    void NeverAddShortCut()
    {
        SaveSettingsValues.IS_SHORTCUT_ADDED = true;
        Disable();
    }
}
