using Brelvo.Game.Items;

namespace Brelvo.Game.Player.FirstPerson;

/// <summary>The first-person knife: which one is in the hand, and what the hand does with it.</summary>
public class PlayerAnimationsController : Component
{
    readonly SkinInfo _currentItem = new();

    public void Initialize(IPlayer player) { }
    public SkinInfo GetCurrentSkinInfo() => _currentItem;

    public void ActivateHands() => Object.SetActive(true);
    public void DeactivateHands() => Object.SetActive(false);
}
