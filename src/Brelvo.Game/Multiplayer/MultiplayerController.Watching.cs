using Brelvo.Game.Multiplayer.Racers;

namespace Brelvo.Game.Multiplayer;

/// <summary>Whose run is seen.</summary>
public partial class MultiplayerController
{
    /// <summary>Whom this computer's player watches.</summary>
    public NetworkPlayer? ObservePlayer { get => field.OrNone(); internal set; }
    /// <summary>False for a moment after the watching began.</summary>
    public bool CanObserve { get; internal set; } = true;
}
