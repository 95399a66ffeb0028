namespace Brelvo.Game.Hub;

/// <summary>When something of the harbour happened last, by its id. A moment that lies ahead, as after the clock was set back, is now.</summary>
static class Stamps
{
    public static void Set(string id) => SavePolygonValues.LAST_TIME_COLLECTED[id] = Clock.Utc;

    /// <summary>Seconds since then; nothing if it never happened.</summary>
    public static double? Since(string id)
    {
        if (!SavePolygonValues.LAST_TIME_COLLECTED.TryGetValue(id, out var then)) return null;
        if (then <= Clock.Utc) return (Clock.Utc - then).TotalSeconds;
        Set(id);
        return 0;
    }
}
