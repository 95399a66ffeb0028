using Brelvo.Game.Gameplay;

namespace Brelvo.Game.Hub;

/// <summary>Something happens to whoever goes through here.</summary>
sealed class HubDoor : Component, IZone
{
    public required Action Through { get; init; }

    public void Enter() => Through();
}
