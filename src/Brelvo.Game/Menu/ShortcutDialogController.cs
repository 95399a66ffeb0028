/*
 * Connects the settings, the web portal and the reward for a desktop icon. Once the save is
 * loaded, Initialize shows the option in the settings and may offer the dialog by itself. When the
 * portal reports the icon as added, ShortcutAdded pays, saves and closes the dialog.
 */
using Brelvo.Game.Menu.Windows;
using Brelvo.Game.Services.Portals;

namespace Brelvo.Game.Menu;

/// <summary>Offers an icon on the desktop: a web portal that can add one by itself, anybody who asks for it in the settings. It pays once.</summary>
public sealed class ShortcutDialogController : Component
{
    const int RewardMoneyForShortcutAdd = 15_000;
    const string Reward = "shortcut";

    public required SettingsSetup _settings;

    /// <summary>
    /// The list of the save itself, so an entry added here is kept with the next save.
    /// </summary>
    static List<string> Taken => SaveManager.COMPLETED_REWARDS_MENU_LEVELS;

    protected override void OnEnable()
    {
        Listen(SettingsSetup.OnAddShortcut, ShowShortcutDialogWindow);
        Listen(YandexWebGL.OnShortcutAdded, ShortcutAdded);
        Listen(YandexWebGL.OnCanShowShortcutDialog, _ => ShowOption());
        SaveManager.WhenLoaded(this, Initialize);
    }

    void Initialize()
    {
        ShowOption();
        // Offered unasked only where the portal can do it, no icon was added yet and at least two
        // levels are completed.
        if (YandexWebGL.CanShowShortcutDialog && !SaveSettingsValues.IS_SHORTCUT_ADDED && SaveManager.COMPLETED_LEVELS.Count > 1)
            MenuWindowsLoader.Offer(ShowShortcutDialogWindow, asks: true);
    }

    void ShowOption() => _settings.InitializeShortcutOption(DesktopIcon.CanAdd || YandexWebGL.CanShowShortcutDialog);

    static void ShowShortcutDialogWindow() =>
        MenuWindowsLoader.Load<ShortcutDialogWindowView>().Activate(Taken.Contains(Reward) ? 0 : RewardMoneyForShortcutAdd);

    void ShortcutAdded()
    {
        SaveSettingsValues.IS_SHORTCUT_ADDED = true;
        // The entry in the save is what makes it pay once: a second report finds it and earns
        // nothing. It is added before SaveAllDatas, so that mark and money are written together.
        if (!Taken.Contains(Reward))
        {
            Taken.Add(Reward);
            CurrencyWallet.EarnCurrency(Reward, RewardMoneyForShortcutAdd, true);
        }
        SaveManager.SaveAllDatas();
        ShowOption();
        MenuWindowsLoader.Load<ShortcutDialogWindowView>().Disable();
        MenuWindowsLoader.Instance!._menuCanvas.Add(new Toast("check", Theme.Status.Success, new("shortcut.added")) { Place = Anchor.Center });
    }
}
