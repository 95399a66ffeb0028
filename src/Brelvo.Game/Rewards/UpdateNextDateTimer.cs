using System.Collections;

namespace Brelvo.Game.Rewards;

/// <summary>
/// Counts down to a date that the save remembers under a name. A repeating timer goes on to the next date and says so, once
/// however long nobody looked; the other kind only says that its date has come.
/// </summary>
public sealed class UpdateNextDateTimer : Component
{
    const double SecondsBetweenLooks = 1;

    /// <summary>A repeating timer's date has come: the next one is set.</summary>
    public readonly GameEvent OnUpdateNextDateTimer = new();
    /// <summary>The date of a timer that doesn't repeat has come. Said each second from then on.</summary>
    public readonly GameEvent OnCompleteTimer = new();

    /// <summary>Timers of one name share their date, and only the first to look tells of a new one.</summary>
    public required string _id;
    public bool _isInfinity = true, _activateInStart = true;
    /// <summary>Periods begin now instead of at midnight, at the full hour or on Monday, all UTC.</summary>
    public bool _startTimeFromNow;
    public int _daysToUpdate = 1, _hoursToUpdate, _minutesToUpdate;
    /// <summary>They show the time left.</summary>
    public List<TextUpdater> _textsList = [];

    Routine? _counting;

    protected override void OnEnable()
    {
        if (_activateInStart) Activate();
    }

    /// <summary>Counts from now on, if it doesn't yet.</summary>
    public void Activate()
    {
        if (_counting is not { IsOver: false }) _counting = Run(Count());
    }

    protected override void OnDisable() => _counting?.Stop();

    public void AddText(TextUpdater text)
    {
        if (!_textsList.Contains(text)) _textsList.Add(text);
    }

    public TimeSpan TimeLeft => GetNextDate() - Clock.Utc;
    public bool IsNextDateInitialized() => Dates.ContainsKey(_id);
    public bool IsNextDateValid() => Dates.TryGetValue(_id, out var date) && Clock.Utc < date;

    // A date further away than a whole period comes from a clock that was ahead once.
    public DateTime GetNextDate()
    {
        if (!Dates.TryGetValue(_id, out var date) || date - Clock.Utc > Period()) SetNextDate();
        return Dates[_id];
    }

    /// <summary>A new period begins now.</summary>
    public void SetNextDate() => Dates[_id] = CalculateNextDate();

    /// <summary>The end of the running period, always later than now.</summary>
    public DateTime CalculateNextDate()
    {
        var (now, period) = (Clock.Utc, Period());
        var running = _startTimeFromNow ? TimeSpan.Zero : TimeSpan.FromTicks(now.Ticks % period.Ticks);
        return now - running + period;
    }

    static Dictionary<string, DateTime> Dates => SaveSettingsValues.NEXT_DATE_TIMER_VALUES;

    TimeSpan Period()
    {
        var period = new TimeSpan(_daysToUpdate, _hoursToUpdate, _minutesToUpdate, 0);
        if (period > TimeSpan.Zero) return period;
        Log.Error("Time values is 0!");
        return period + TimeSpan.FromDays(1);
    }

    IEnumerator Count()
    {
        yield return null; // whoever waits for the date wakes in the same frame, and listens from the next one on
        while (true)
        {
            if (!SaveManager.IsLoaded) yield return Wait.For(() => SaveManager.IsLoaded);
            Look();
            yield return Wait.RealSeconds(SecondsBetweenLooks);
        }
    }

    void Look()
    {
        var (date, now) = (GetNextDate(), Clock.Utc);
        if (now >= date)
        {
            if (_isInfinity) SetNextDate();
            (_isInfinity ? OnUpdateNextDateTimer : OnCompleteTimer).Raise();
        }
        if (_textsList.Count == 0) return;
        string left = AbbrevationUtility.AbbreviateTimeHoursMinutesSeconds((Dates[_id] - now).TotalSeconds);
        foreach (var text in _textsList) text.OrNone()?.TextUpdate(left);
    }
}
