using Brelvo.Game.Multiplayer.Racers;

namespace Brelvo.Game.Multiplayer;

/// <summary>Whose run is seen.</summary>
public partial class MultiplayerController
{
    /// <summary>Seconds after a beginning in which another one ends it.</summary>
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

    public bool CanObserve => Clock.RealNow - _observesSince > DelayBetweenObserveChange;
}
