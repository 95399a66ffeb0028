using Brelvo.Game.Cases;
using Brelvo.Game.Cases.Windows;
using Brelvo.Game.Items;
using Brelvo.Game.Items.Models;
using Brelvo.Game.Items.Windows;

namespace Brelvo.Rooms.Interface.Windows;

/// <summary>The cases of data/cases, and some that the player owns.</summary>
sealed record SampleCase(
    int Id, string TechName, string TextNameTranlation, SkinItemRarity CaseRarity, double Cost, int[] ContainedItems, string MaterialTypeAssetReference = "", string CaseType = "", string PriceCurrency = "", string ConditionsToBuy = "",
    int NeedToCompleteLevelsCount = 0, int ItemsOpenedCount = 0, int ItemsOpenedByCollectionCount = 0, string ItemCollectionName = "", float ChanceCommonSkin = 0, float ChanceUncommonSkin = 0, float ChanceRareSkin = 0,
    float ChanceMythicalSkin = 0, float ChanceLegendarySkin = 0, float ChanceAncientSkin = 0, float ChanceExceedinglyRareSkin = 0, float ChancePrime = 0)
{
    static readonly Dictionary<int, int> Mine = new() { [1] = 7, [2] = 3, [5] = 12, [4] = 2, [8] = 1, [15] = 1, [12] = 4 };
    static readonly Dictionary<int, RenderTexture> Pictures = [];

    public static readonly List<SampleCase> All = DataFile.Read<List<SampleCase>>("cases/cases.jsonc");

    public List<OwnedItem> Contents()
    {
        var owned = Samples.Knives.Concat(Samples.Hands).Select(o => o.Item.ID).ToHashSet();
        return [.. ItemsInformationController.Asset.GetCombinedSkinInfos().Where(i => ContainedItems.Contains(i.ID)).OrderByDescending(i => i.SkinItemRarity).Select(i => new OwnedItem(i, owned.Contains(i.ID) ? 1 : 0))];
    }

    public List<(SkinItemRarity, float)> Chances()
    {
        float[] weights = [ChanceCommonSkin, ChanceUncommonSkin, ChanceRareSkin, ChanceMythicalSkin, ChanceLegendarySkin, ChanceAncientSkin, ChanceExceedinglyRareSkin, ChancePrime];
        var held = Contents().Select(c => (int)c.Item.SkinItemRarity).ToHashSet();
        float sum = weights.Where((_, i) => held.Contains(i)).Sum();
        return [.. weights.Select((w, i) => ((SkinItemRarity)i, held.Contains(i) ? w / sum * 100 : 0)).Reverse()];
    }

    public CaseView View()
    {
        var (progress, text) = ConditionsToBuy switch
        {
            "passAllLevels" when NeedToCompleteLevelsCount > 8 => ($"8 / {NeedToCompleteLevelsCount}", "cases.needs_levels"), "allItemsOpened" when ItemsOpenedCount > 110 => ($"127 / {ItemsOpenedCount}", "cases.needs_items"),
            "itemsInOpenedByCollection" => ($"3 / {ItemsOpenedByCollectionCount}", "cases.needs_collection"), _ => ((string?)null, ""),
        };
        return new(LocalizationManager.GetLocalization(TextNameTranlation), CaseRarity, Picture(), PriceCurrency == "likes" ? CurrencyType.Likes : CurrencyType.SurfCoin, Cost, Mine.GetValueOrDefault(Id), progress, text,
            CaseType == "rewardedAds");
    }

    // Taken once from the model; the camera goes with the next frames.
    RenderTexture Picture()
    {
        if (Pictures.TryGetValue(Id, out var taken)) return taken;
        var picture = Pictures[Id] = new RenderTexture(320, 320);
        var thing = ItemCaseMesh.Build(CaseRarity, AssetCatalogue.All.Find<Material>(MaterialTypeAssetReference)!());
        (thing.LocalPosition, thing.LocalScale, thing.LocalRotation) = (new(0, -.46f, ItemModel.Distance), new(2.55f), Quaternion.CreateFromYawPitchRoll(.3f, .25f, 0));
        var camera = ItemModel.Camera();
        camera.Target = picture;
        var stand = new SceneObject("Case picture") { LocalPosition = new(3000 + 50 * Id, 100, 0), LocalRotation = ItemModel.TowardLight, Components = { camera }, Children = { thing } };
        Scenes.Current.Add(stand);
        stand.Add(new SceneObject { Components = { new WhileActive(life => life.Run(async _ => { await MainThread.RealSeconds(1.5f); stand.Destroy(); })) } });
        return picture;
    }
}
