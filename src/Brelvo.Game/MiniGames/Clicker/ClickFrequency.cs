using Brelvo.Game.Level;

namespace Brelvo.Game.MiniGames.Clicker;

/// <summary>How quickly the player taps. Every tap holds the run of taps up for a moment more; a longer pause ends it.</summary>
public static class ClickFrequency
{
    static int _clicks;
    static double _last = double.MinValue;

    /// <summary>Of the time until the run ends, 1 right after a tap.</summary>
    public static float TimeLeft =>
        GameController.IsGameScene ? 0 : (float)Math.Max(1 - (Clock.Now - _last) / AscentUpgrade.Of(AscentEffect.ClickFrequency).Seconds, 0);

    /// <summary>How far the run has come, 0 to 1.</summary>
    public static float Part => TimeLeft > 0 ? Math.Min((float)_clicks / AscentUpgrade.Of(AscentEffect.ClickFrequency).Clicks, 1) : 0;

    public static void Click()
    {
        _clicks = TimeLeft > 0 ? _clicks + 1 : 1;
        _last = Clock.Now;
    }
}
