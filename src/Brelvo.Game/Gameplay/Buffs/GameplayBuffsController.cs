using Brelvo.Game.Items;

namespace Brelvo.Game.Gameplay.Buffs;

/// <summary>What research in the laboratory switches on for a run.</summary>
public enum MegaBuffType { None, ShowSimpleSecrets, Checkpoints, StagesTeleport, BestResult, StopDynamicObstacles, TricksUpgrade, PlayerFreeze, JumpReloadAnySurface }

/// <summary>The summed buffs of the equipped items, each a share that is added to 1 where it is used.</summary>
public record struct BuffsInfo(float speedBuff, float accelerationBuff, float gravitationBuff, float jumpHeightBuff, float shotDistanceBuff, float likesBuff = 0);

/// <summary>The laboratory's buffs in this run.</summary>
public class GameplayBuffsController : MonoSingleton<GameplayBuffsController>
{
    public BuffsInfo _buffsInfo;
    readonly List<MegaBuffType> _megaBuffs = [];

    /// <summary>Research counts for the equipped items, or for others that the player has chosen for it.</summary>
    public void Initialize()
    {
        var (knife, hands) = SaveManager.CUSTOM_EQUIPMENT_BUFF
            ? (SaveManager.EQUIPED_CUSTOM_WEAPON_BUFF_SKIN, SaveManager.EQUIPED_CUSTOM_HANDS_BUFF_SKIN)
            : (SaveManager.EQUIPED_WEAPON_BUFF_SKIN, SaveManager.EQUIPED_HANDS_BUFF_SKIN);
        Initialize(InventoryHelper.GetSkinInfoByID(knife, SkinItemType.Knife), InventoryHelper.GetSkinInfoByID(hands, SkinItemType.Hands));
    }

    /// <summary>Takes what was researched for the two items' collections. There is no research yet.</summary>
    public void Initialize(SkinInfo? knife, SkinInfo? hands) { }

    public List<MegaBuffType> GetActiveMegaBuffs() => _megaBuffs;
    public bool IsActiveMegaBuff(MegaBuffType buff) => _megaBuffs.Contains(buff);

    /// <summary>Also where no laboratory is, as in the menu: nothing is buffed there.</summary>
    public static BuffsInfo Buffs => HasInstance ? Instance!._buffsInfo : default;
    public static bool Has(MegaBuffType buff) => HasInstance && Instance!.IsActiveMegaBuff(buff);
}
