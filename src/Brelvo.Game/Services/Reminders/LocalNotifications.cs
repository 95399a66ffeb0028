namespace Brelvo.Game.Services.Reminders;

/// <summary>What reminds a player who isn't there.</summary>
/// <param name="At">By the player's own clock.</param>
public sealed record Reminder(int Id, string Title, string Text, DateTime At, TimeSpan Again);

/// <summary>
/// Stands in for a phone, which shows reminders while the game is closed. Here nothing does that, as the settings say: they are only noted.
/// </summary>
static class LocalNotifications
{
    static Dictionary<int, Reminder> _scheduled = [];

    /// <summary>The one that would come first.</summary>
    public static Reminder? Next => _scheduled.Values.MinBy(r => r.At);
    public static IEnumerable<Reminder> Scheduled => _scheduled.Values;

    /// <summary>One with the same number gives way.</summary>
    public static void Send(Reminder reminder) => _scheduled[reminder.Id] = reminder;
    public static void CancelAll() => _scheduled.Clear();
}
