using Brelvo.Game.Level;
using Brelvo.Game.Multiplayer.Racers;

namespace Brelvo.Game.Multiplayer;

/// <summary>Whose run is seen.</summary>
public partial class MultiplayerController
{
    /// <summary>Seconds after a beginning in which nobody else can be chosen.</summary>
    const float DelayBetweenObserveChange = .5f;

    double _observesSince = double.NegativeInfinity;

    /// <summary>Whom this computer's player watches.</summary>
    public NetworkPlayer? ObservePlayer
    {
        get => field.OrNone();
        internal set
        {
            field = value;
            if (value != null) _observesSince = Clock.RealNow;
        }
    }

    /// <summary>Through whose eyes this computer's player sees.</summary>
    public NetworkPlayer? SeenPlayer => ObservePlayer ?? _stateAuthorityPlayer;

    /// <summary>What happens in a stage now is on the screen. A replay shows what was.</summary>
    internal static bool IsSeen(int stage) => Play.Run?.SeenStageIndex == stage && GameProcess.InstanceOrNone is not { IsWatchingReplay: true };

    /// <summary>Who watches nobody may begin at any moment.</summary>
    public bool CanObserve => ObservePlayer == null || Clock.RealNow - _observesSince > DelayBetweenObserveChange;
}
