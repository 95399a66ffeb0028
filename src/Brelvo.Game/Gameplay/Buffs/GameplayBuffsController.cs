using Brelvo.Game.Items;

namespace Brelvo.Game.Gameplay.Buffs;

/// <summary>What the laboratory's research gives for the two items that count. A run asks here, and so does the window that shows it.</summary>
public class GameplayBuffsController : MonoSingleton<GameplayBuffsController>
{
    public UpgradeCollectionsInformation _collectionsInformation = UpgradeCollectionsInformation.Asset;

    readonly List<BuffValue> _activeBuffs = [];
    readonly List<MegaBuffType> _activeMegaBuffs = [];
    BuffsInfo _buffsInfo;
    CollectionUpgradeInfo? _weaponBuffs, _handsBuffs;

    public SkinInfo? SkinWeaponBuff { get; private set; }
    public SkinInfo? SkinHandsBuff { get; private set; }

    /// <summary>Research counts for the equipped items, or for others that the player has chosen for it.</summary>
    public void Initialize()
    {
        var (knife, hands) = SaveManager.CUSTOM_EQUIPMENT_BUFF
            ? (SaveManager.EQUIPED_CUSTOM_WEAPON_BUFF_SKIN, SaveManager.EQUIPED_CUSTOM_HANDS_BUFF_SKIN)
            : (SaveManager.EQUIPED_WEAPON_BUFF_SKIN, SaveManager.EQUIPED_HANDS_BUFF_SKIN);
        Initialize(InventoryHelper.GetSkinInfoByID(knife, SkinItemType.Knife), InventoryHelper.GetSkinInfoByID(hands, SkinItemType.Hands));
    }

    /// <summary>Takes what was researched for the two items' collections. Two items of one collection count twice.</summary>
    public void Initialize(SkinInfo knife, SkinInfo hands)
    {
        (SkinWeaponBuff, SkinHandsBuff) = (knife, hands);
        _buffsInfo = default;
        _activeBuffs.Clear();
        _activeMegaBuffs.Clear();
        _weaponBuffs = GetUpgradeInfoByCollection(knife.CollectionName);
        _handsBuffs = GetUpgradeInfoByCollection(hands.CollectionName);
        Switch(_weaponBuffs);
        Switch(_handsBuffs);
        _buffsInfo = SumBuffs(_activeBuffs).InShares() with { megaBuffs = [_weaponBuffs.Level3MegaBuff, _handsBuffs.Level3MegaBuff] };
    }

    void Switch(CollectionUpgradeInfo research)
    {
        _activeBuffs.AddRange(research.CurrentBuffs());
        if (research.GetCurrentLevel() >= 3) _activeMegaBuffs.Add(research.Level3MegaBuff);
    }

    public BuffsInfo GetActiveBuffs() => _buffsInfo;
    public List<MegaBuffType> GetActiveMegaBuffs() => _activeMegaBuffs;
    public bool IsActiveMegaBuff(MegaBuffType buff) => _activeMegaBuffs.Contains(buff);
    public CollectionUpgradeInfo? GetCurrentWeaponBuff() => _weaponBuffs;
    public CollectionUpgradeInfo? GetCurrentHandsBuff() => _handsBuffs;
    public UpgradeCollectionsInformation GetCollectionsInformation() => _collectionsInformation;
    public CollectionUpgradeInfo GetUpgradeInfoByCollection(ItemCollectionName name) => _collectionsInformation.GetCollectionUpgradeInfo(name);

    /// <summary>What one collection gives at its level, in percent.</summary>
    public BuffsInfo GetBuffsInfoByCollection(ItemCollectionName name) => SumBuffs(GetUpgradeInfoByCollection(name).CurrentBuffs());

    /// <summary>The share that an equipped item adds to what a win pays, with what research makes of it.</summary>
    public float GetRewardBonus(SkinInfo item) => (GetBuffsInfoByCollection(item.CollectionName).surfcoinsBuff / 100 + 1) * (item.RewardsMultiplier - 1);

    /// <summary>In percent.</summary>
    public static BuffsInfo SumBuffs(IEnumerable<BuffValue> buffs)
    {
        var sum = new BuffsInfo();
        foreach (var (type, value) in buffs)
            switch (type)
            {
                case BuffType.EarnSurfcoins: sum.surfcoinsBuff += value; break;
                case BuffType.EarnLikes: sum.likesBuff += value; break;
                case BuffType.ShotDistance: sum.shotDistanceBuff += value; break;
                case BuffType.Speed: sum.speedBuff += value; break;
                case BuffType.Acceleration: sum.accelerationBuff += value; break;
                case BuffType.Gravitation: sum.gravitationBuff += value; break;
                case BuffType.JumpHeight: sum.jumpHeightBuff += value; break;
                default: throw new ArgumentOutOfRangeException(nameof(buffs), type, null);
            }
        return sum;
    }

    /// <summary>Also where no laboratory is: nothing is buffed there.</summary>
    public static BuffsInfo Buffs => InstanceOrNone?._buffsInfo ?? default;
    public static bool Has(MegaBuffType buff) => InstanceOrNone?.IsActiveMegaBuff(buff) == true;
}
