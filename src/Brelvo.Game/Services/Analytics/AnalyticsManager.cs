using System.Collections;
using Brelvo.Game.Services.Adverts;

namespace Brelvo.Game.Services.Analytics;

/// <summary>
/// The one place that speaks to the analytics service. No feature calls it: it overhears them (<c>AnalyticsManager.Events.cs</c>), keeps what
/// it heard in a queue and hands it on a little at a time, never while an advert or a heavy moment of the interface needs the frame.
/// </summary>
public sealed partial class AnalyticsManager : MonoSingleton<AnalyticsManager>
{
    readonly record struct QueuedAnalyticsEvent(string EventName, AnalyticsParameter[] Parameters);

    const int MaxQueuedEvents = 512, MaxEventsPerFlush = 3;
    const double FlushIntervalSeconds = .1, FlushBlockAfterAdsSeconds = .75, FlushBlockAfterFocusSeconds = .5;

    /// <summary>The service is there. What happened before is lost.</summary>
    public static bool AnalyticsReady { get; private set; }

    readonly Queue<QueuedAnalyticsEvent> _eventQueue = new(MaxQueuedEvents);
    readonly Dictionary<string, string> _pendingUserProperties = new(8);
    bool _isPaused, _isFocused = true, _wasAdsOpened;
    double _nextFlush, _flushBlockedUntil;
    int _flushBlockedUntilFrame = -1;

    protected override void Init() => Object.KeepAcrossScenes();

    protected override void OnEnable()
    {
        SaveManager.WhenLoaded(this, Begin);
        Listen([SettingsSetup.OnUpdatedDiary, SettingsSetup.OnUpdatedSettings], Begin); // the latter also after another save took the place of this one
        ListenToGame();
        Run(Flush());
    }

    /// <summary>The player may begin and end it at any time.</summary>
    void Begin()
    {
        if (AnalyticsReady == Diary.IsAvailable) return;
        AnalyticsReady = Diary.IsAvailable;
        _eventQueue.Clear();
        _pendingUserProperties.Clear();
        if (!AnalyticsReady) return;
        Diary.ReportErrors();
        UpdateProperties();
    }

    public void QueueEvent(string name, params AnalyticsParameter[] parameters)
    {
        if (!AnalyticsReady) return;
        if (_eventQueue.Count < MaxQueuedEvents) _eventQueue.Enqueue(new(name, parameters));
        else DebugLog.Write("Analytics queue overflow. Dropped event: " + name);
    }

    /// <summary>A later value takes the place of one that still waits.</summary>
    public void QueueUserProperty(string name, string value) { if (AnalyticsReady) _pendingUserProperties[name] = value; }

    /// <summary>What is told of the player himself.</summary>
    public void UpdateProperties()
    {
        QueueUserProperty("completed_tutorial", $"{SaveManager.ANY_GAMEPLAY_TUTORIAL_IS_COMPLETED}");
        QueueUserProperty("completed_surf_tutorial", $"{SaveManager.SURF_TUTORIAL_IS_COMPLETED}");
        QueueUserProperty("completed_bhop_tutorial", $"{SaveManager.BHOP_TUTORIAL_IS_COMPLETED}");
        QueueUserProperty("completed_inventory_tutorial", $"{SaveManager.INVENTORY_TUTORIAL_IS_COMPLETED}");
        Whether("collected_secret", SaveManager.ID_SECRETS_COLLECTED.Count > 0);
        Whether("created_promo", SaveManager.CREATED_PROMO_CODES.Count > 0);
        Whether("collected_promo", SaveManager.COLLECTED_PROMOTIONAL_CODES.Count > 0);
        QueueUserProperty("npa_state", Number($"npa_{SaveSettingsValues.NEW_NPA}"));

        void Whether(string name, bool isSo) => QueueUserProperty(name, isSo ? name : $"not_{name}");
    }

    /// <summary>Every variable part of a name.</summary>
    public static string Normalize(string? text) => string.IsNullOrEmpty(text) ? "unknown" : text.ToLowerInvariant().Replace(' ', '_');

    static string Number(FormattableString text) => FormattableString.Invariant(text);

    // When it may speak

    public bool CanQueueAnalytics() => AnalyticsReady;

    public bool CanFlushAnalytics() =>
        AnalyticsReady && !_isPaused && _isFocused && !AdsManager.AdsOpened && Clock.RealNow >= _flushBlockedUntil && Clock.Frame >= _flushBlockedUntilFrame;

    public void BlockFlushingFor(double seconds) => _flushBlockedUntil = Math.Max(_flushBlockedUntil, Clock.RealNow + seconds);

    public void BlockAnalyticsFlushForDelay(int frames, double minimumDelay)
    {
        _flushBlockedUntilFrame = Math.Max(_flushBlockedUntilFrame, Clock.Frame + Math.Max(frames, 1));
        BlockFlushingFor(Math.Max(minimumDelay, 0));
    }

    protected override void OnApplicationPause(bool paused)
    {
        _isPaused = paused;
        if (!paused) BlockFlushingFor(FlushBlockAfterFocusSeconds);
    }

    protected override void OnApplicationFocus(bool focused)
    {
        _isFocused = focused;
        if (focused) BlockFlushingFor(FlushBlockAfterFocusSeconds);
    }

    IEnumerator Flush()
    {
        var rest = Wait.For(() => Clock.RealNow >= _nextFlush);
        while (true)
        {
            yield return Wait.EndOfFrame;
            if (_wasAdsOpened && !AdsManager.AdsOpened) BlockFlushingFor(FlushBlockAfterAdsSeconds);
            _wasAdsOpened = AdsManager.AdsOpened;
            if (CanFlushAnalytics())
            {
                FlushUserProperties();
                FlushEvents(MaxEventsPerFlush);
            }
            _nextFlush = Clock.RealNow + FlushIntervalSeconds;
            yield return rest;
        }
    }

    void FlushUserProperties()
    {
        foreach (var (name, value) in _pendingUserProperties) Diary.SetUserProperty(name, value);
        _pendingUserProperties.Clear();
    }

    void FlushEvents(int most)
    {
        for (int i = 0; i < most && _eventQueue.TryDequeue(out var next); i++) Diary.LogEvent(next.EventName, next.Parameters);
    }
}
