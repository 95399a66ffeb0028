using Brelvo.Game.Hub.Quests;
using Brelvo.Game.Rewards;

namespace Brelvo.Game.Hub.Shop;

/// <summary>
/// One shelf of the harbour's shop in the menu: what changes how the harbour looks or sounds. Most of it belongs to an upgrade and can
/// be used once that is owned.
/// </summary>
public abstract class PolygonShopSection : StyleSection
{
    /// <summary>Something was chosen, put away or bought.</summary>
    public static readonly GameEvent PolygonShopItemUpdated = new();

    /// <summary>So many levels have to be passed before the harbour can be walked.</summary>
    const int LevelsToWalk = 5;

    protected PolygonShopSection(string title, string text) : base(title, text)
    {
        OnChoose = style => { if (Choose(style)) Changed(); };
        OnWalk = PlayPolygon;
        Add(new WhileActive(life =>
        {
            life.Listen(CurrencyWallet.OnCurrencyValueChanged, UpdateState);
            UpdateState();
        }));
    }

    protected abstract IEnumerable<HubStyle> Items { get; }

    /// <summary>Uses, buys or puts it away. False when nothing came of it.</summary>
    protected abstract bool Choose(HubStyle style);

    void Changed()
    {
        SoundPlayer.InstanceOrNone?.PlayInterfaceClick5();
        SaveManager.SaveAllDatas();
        UpdateState();
        PolygonShopItemUpdated.Raise();
    }

    void UpdateState()
    {
        var quests = QuestManager.InstanceOrNone;
        CanWalk = GameProgressStats.levelsCompleted >= LevelsToWalk;
        Show(Items, CurrencyWallet.GetCurrency(), UpgradeInfo.All.Count(u => PolygonUpgradeZone.IsBought(u.Id)), UpgradeInfo.All.Count,
            [new FactLine("progress.quests", $"{quests?.Definitions.Count(quests.IsCompletedQuest)} / {quests?.Definitions.Count}") { Icon = "quest" }]);
    }

    /// <summary>Leaves the menu for the harbour.</summary>
    public static void PlayPolygon()
    {
        Devices.PointerCaptured = true;
        SceneLoader.Instance!.LoadLevel(Polygon.Level, isContinue: false, sceneLoad: true);
        MenuEventsManager.StartLevel();
    }

    /// <summary>Where an upgrade is sold that isn't owned yet.</summary>
    protected static string WaitsFor(UpgradeInfo upgrade) => PolygonUpgradeZone.IsBought(upgrade.Id) ? "" : upgrade.Place;

    /// <summary>How an upgrade stands on a shelf.</summary>
    protected static StyleState StateOf(UpgradeInfo upgrade, bool isUsed) =>
        !PolygonUpgradeZone.IsBought(upgrade.Id) ? StyleState.NotOpened : isUsed ? StyleState.Used : StyleState.Owned;
}
