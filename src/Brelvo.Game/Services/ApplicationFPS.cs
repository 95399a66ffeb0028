using Brelvo.Game.Services.Adverts;

namespace Brelvo.Game.Services;

/// <summary>Lets the devices rest while the game is in the background. An advert is no background.</summary>
public class ApplicationFPS : Component
{
    const int MostEvents = 250, MostEventsBehind = 1;

    bool _cachedEnhancedTouch;

    protected override void OnAwake() => Devices.MostEvents = MostEvents;

    protected override void OnApplicationPause(bool paused)
    {
        if (!paused)
        {
            Devices.MostEvents = MostEvents;
            if (_cachedEnhancedTouch) Touches.IsTracked = true;
            _cachedEnhancedTouch = false;
        }
        else if (!AdsManager.AdsOpened)
        {
            Devices.MostEvents = MostEventsBehind;
            _cachedEnhancedTouch = Touches.IsTracked;
            Touches.IsTracked = false;
        }
    }
}
