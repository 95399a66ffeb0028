namespace Brelvo.Game.Services;

public class AdsManager : Component
{
    /// <summary>An advert covers the whole screen.</summary>
    public static bool AdsOpened { get; set; }
}
