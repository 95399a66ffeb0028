using Brelvo.Game.Level;

namespace Brelvo.Game.Services.Reminders;

/// <summary>
/// Two reminders, of the day's reward and of levels that are left. Whenever the game is opened they move on, so they only come to who stays
/// away for so long.
/// </summary>
public sealed class NotificationsController : Component
{
    sealed record Design(string Channel, int Id, string Icon, string Colour, int Hours, int Minutes, int[] Vibration);

    const string new_reward_id = "new_reward", cases_updated_id = "cases_updated";

    static IReadOnlyList<Design> All => field ??= DataFile.Read<Design[]>("services/reminders.jsonc");

    protected override void OnEnable()
    {
        SaveManager.WhenLoaded(this, UpdateNotificationsState);
        Listen([SettingsSetup.OnUpdatedSettings, LocalizationManager.OnLanguageChanged], UpdateNotificationsState);
    }

    public static void UpdateNotificationsState()
    {
        LocalNotifications.CancelAll();
        if (!SaveSettingsValues.NOTIFICATIONS || LevelsHandler.InstanceOrNone is not { } levels) return;
        Send(new_reward_id, "reminders.reward", SaveRewardsValues.CLAIMED_DAILY_REWARDS.Count + 1);
        int left = levels.AllNormalLevelsInfo.Concat(levels.AllHardLevelsInfo).Count(level => !LevelsHandler.IsCompletedLevel(level));
        Send(cases_updated_id, left > 0 ? "reminders.levels" : "reminders.done", left);
    }

    static void Send(string channel, string text, int number)
    {
        var design = All.First(d => d.Channel == channel);
        var after = new TimeSpan(design.Hours, design.Minutes, 0);
        string title = string.Format(LocalizationManager.GetLocalization(text), number), words = LocalizationManager.GetLocalization($"{text}_text");
        LocalNotifications.Send(new(design.Id, title, words, Clock.Local + after, after));
    }
}
