using Brelvo.Game.Items;

namespace Brelvo.Game.Player.FirstPerson;

/// <summary>What the first-person hands wear.</summary>
public class HandsEquipment : Component
{
    public void SetDefaultItem() { }
    public SkinInfo? GetCurrentSkinInfo() => null;
}
