using Brelvo.Game.Items;
using Brelvo.Game.Player;

namespace Brelvo.Game.Gameplay.Weapons;

/// <summary>One kind of borrowed knife, as designers write it in data/items/borrowed.jsonc.</summary>
/// <param name="Item">The knife that it is in the hand.</param>
/// <param name="Icon">On the display.</param>
/// <param name="Color">Of its light. Everything that does the same to the player has it.</param>
/// <param name="Push">What it does to the player, by its name in data/player/boosts.jsonc.</param>
/// <param name="Sound">Of its use.</param>
public sealed record WeaponBonusInformation(int Item, string Icon, string Color, string Push, string? Sound = null)
{
    static Dictionary<WeaponBonusType, WeaponBonusInformation>? _all;

    public WeaponBonusType BonusType { get; private init; }
    public SkinInfo Info => field ??= ItemsInformationController.Asset.AllKnivesInGame.First(knife => knife.ID == Item);
    public MovementElementState MovementElement => Boosts.Get(Push);
    public Color Light => Engine.Drawing.Color.Parse(Color);

    public static WeaponBonusInformation Of(WeaponBonusType type)
    {
        _all ??= DataFile.Read<Dictionary<WeaponBonusType, WeaponBonusInformation>>("items/borrowed.jsonc")
            .ToDictionary(e => e.Key, e => e.Value with { BonusType = e.Key });
        return _all[type];
    }
}
