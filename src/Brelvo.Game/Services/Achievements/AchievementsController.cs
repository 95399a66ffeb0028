/*
 * Listens to the game's events and passes each on as a Moment, with the numbers or words known
 * only then. Look judges the achievements of that moment, and Judge puts those reached on the
 * untold list, saves, and raises OnUnlockAchievement. AchievementToasts later shows them and moves
 * their keys to the completed list; IsDone accepts either list, so nothing is reached twice.
 * Steady achievements are polled in OnUpdate instead, and LookAtAll catches up with what the save
 * already holds. Nothing is judged before the save is loaded.
 */
using Brelvo.Game.Cases;
using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Gameplay.MoneyCases;
using Brelvo.Game.Hub;
using Brelvo.Game.Hub.Quests;
using Brelvo.Game.Items;
using Brelvo.Game.Items.Crafting;
using Brelvo.Game.Level;
using Brelvo.Game.MiniGames.Laboratory;
using Brelvo.Game.MiniGames.Selling;
using Brelvo.Game.Player;
using Brelvo.Game.Rewards;
using Brelvo.Game.Rewards.Codes;
using Brelvo.Game.World;

namespace Brelvo.Game.Services.Achievements;

/// <summary>
/// Turns what happens in the game into achievements. What each asks for stands in data/services/achievements.jsonc; here only stands when to
/// look, and what is only known at that moment.
/// </summary>
public sealed class AchievementsController : MonoSingleton<AchievementsController>
{
    /// <summary>What is known only when it happens: a number, or a word.</summary>
    readonly record struct Told(string Figure, double Number = 0, string Word = "");

    const float SecondsBetweenLooks = 1;

    /// <summary>One was reached, by its key.</summary>
    public static readonly GameEvent<string> OnUnlockAchievement = new();

    /// <summary>What the clicker earned in the last second.</summary>
    internal static double CouponsASecond { get; private set; }

    float _sinceLook;

    /// <summary>
    /// The toasts sit on the same object, which outlives a change of scene, so they can speak in
    /// the menu and in a run.
    /// </summary>
    protected override void Init()
    {
        Object.KeepAcrossScenes();
        Object.Add(new AchievementToasts());
    }

    /// <summary>
    /// A listener that tells nothing can only fulfil achievements that rest on the table in
    /// AchievementFigures, on other achievements, or on the moment alone. A figure that isn't in
    /// the table has to be passed as a Told under the name used in Counts.
    /// </summary>
    protected override void OnEnable()
    {
        // Runs
        Listen(PlayerInput.OnJumpStarted, () => Play.Run?.CountJump());
        this.Overhear(GameEventsManager.OnLose, () => Look(Moment.Lose, new Told("stageSeconds", Level.GetStageTimePassed())));
        this.Overhear(GameEventsManager.OnNextStageInitialized, () => Look(Moment.StageEnd));
        this.Overhear(GameEventsManager.OnMoneyCaseCollectedOnLevel, count => Look(Moment.CaseOnLevel, new Told("runCases", count)));
        this.Overhear(GameEventsManager.OnMoneyCaseDestroy, CollectCase);
        this.Overhear(GameEventsManager.OnDestroyTurret, () => Look(Moment.TurretDestroyed));
        this.Overhear(
            GameEventsManager.OnStageInstantiated2,
            _ => Look(Moment.StageBuilt, new Told("abilities", GameplayBuffsController.InstanceOrNone?.GetActiveMegaBuffs().Count ?? 0)));

        // What the save counts
        this.Overhear(SceneLoader.OnUILoadingSceneDisabled, LookAtAll);
        this.Overhear(GameEventsManager.OnSecretCollected, _ => CheckStatAchievementsProgress());
        this.Overhear(QuestManager.OnQuestCompleted, _ => CheckStatAchievementsProgress());
        this.Overhear(PlatformPatternsInventory.OnCollectItem, _ => CheckStatAchievementsProgress());
        this.Overhear(ArtifactsLaboratoryController.OnUpgrade, CheckStatAchievementsProgress);
        this.Overhear(LaboratoryController.OnCollectionUpgraded, CheckStatAchievementsProgress);
        this.Overhear(Polygon.OnBoughtUpgrade, _ => CheckStatAchievementsProgress());
        this.Overhear(MenuEventsManager.OnMenuLevelRewardCompleteWithInfo, _ => Look(Moment.LevelRewardTaken));

        // Items and cases
        this.Overhear(InventoryKnives.OnDropItem, _ => Look(Moment.Item));
        this.Overhear(InventoryHands.OnDropItem, _ => Look(Moment.Item));
        this.Overhear(MenuEventsManager.OnDropItems, _ => Look(Moment.Item));
        this.Overhear(CraftInventory.OnCrafted, () => Look(Moment.Crafted));
        // OnCrafted looks at the same achievements but tells nothing, so those that count itemId
        // or uniqueItem can only be reached from here.
        this.Overhear(CraftInventory.OnCraftedSkinInfo, item => Look(Moment.Crafted, new("itemId", item.ID), new("uniqueItem", item.Unique ? 1 : 0)));
        this.Overhear(MenuEventsManager.OnCaseOpenedAndItemCollected, () => Look(Moment.CaseOpened));
        this.Overhear(CaseInventory.OnAddCase, found => Look(Moment.CaseAdded, new Told("caseId", found.ID)));
        this.Overhear(CaseInventory.OnOpenMultipleCase, (opened, _) => Look(Moment.CasesOpenedAtOnce, new Told("caseId", opened.ID)));

        this.Overhear(PromotionalCodeWindow.OnCollectedPromoCode, () => Look(Moment.CodeCollected));
        this.Overhear(GiftPromotionalCodeCreatorWindow.OnCreatedGiftPromoCode, () => Look(Moment.CodeCreated));

        // Games and races
        Listen(MenuEventsManager.OnClickerIncomePerSecond, income => CouponsASecond = income);
        this.Overhear(MenuEventsManager.OnAscent, () => Look(Moment.Ascent));
        this.Overhear(MenuEventsManager.OnExchange, _ => Look(Moment.Exchange));
        // The upgrade goes along as a word, which Accepts compares with Is where that is a string;
        // the number plays no part then.
        this.Overhear(MenuEventsManager.OnUpgradeInClicker, (upgrade, _) => Look(Moment.ClickerUpgrade, new Told("", Word: upgrade)));
        this.Overhear(SellItemsController.OnSell, (_, copies) => Look(Moment.Sold, new Told("copies", copies)));
        this.Overhear(MenuEventsManager.OnTakeDailyBonus, () => Look(Moment.DailyRace));
        this.Overhear(MenuEventsManager.OnTakeMainDailyBonus, () => Look(Moment.AllDailyRaces));
    }

    /// <summary>Sits in the level: its end is told to nobody beyond it.</summary>
    public sealed class AtLevelEnd : Component
    {
        protected override void OnEnable()
        {
            this.Overhear(GameEventsManager.OnLevelComplete, () => InstanceOrNone?.FinishLevel());
            this.Overhear(GameEventsManager.OnAfterLevelCompleted, () => InstanceOrNone?.CheckStatAchievementsProgress());
        }
    }

    static LevelGameData Level => Play.Run!;

    protected override void OnUpdate()
    {
        // Time only adds up once the save is loaded, because the first condition cuts the second
        // off. Real time is used, so the looks don't depend on the game's own time scale.
        if (!SaveManager.IsLoaded || (_sinceLook += Clock.RealDelta) < SecondsBetweenLooks) return;
        _sinceLook = 0;
        // With nothing told, the figures come from the table. Checking IsDone here skips the rest
        // for those already reached.
        foreach (var achievement in Achievement.Steady) if (!IsDone(achievement)) Judge(achievement, []);
    }

    void FinishLevel()
    {
        if (Level.GetLevelMode() == LevelMode.Endless) return; // it has no finish: the player only left it
        // Each achievement picks the one figure it counts. With Below 60 on levelSeconds, 59.9 is
        // accepted and 60 is not.
        Look(Moment.LevelComplete, new("levelSeconds", Level.GetLevelTimePassed()), new("losses", Level.Loses), new("jumps", Level.Jumps));
    }

    void CollectCase(MoneyCase found)
    {
        // Counted before the look, so that this case is included: with 99 before, an achievement
        // from 100 is reached now and not one case later.
        SaveManager.CASES_COLLECTED++;
        Look(Moment.CaseCollected, new Told("legendaryCase", found.GetMoneyCaseType() == MoneyCaseType.Legendary ? 1 : 0));
    }

    public void CheckStatAchievementsProgress()
    {
        // Comes first, because the statistics figures read what this works out.
        GameProgressStats.InstanceOrNone?.UpdateStats();
        Look(Moment.Statistics);
    }

    /// <summary>A save may hold more than was ever told: from before there were achievements, from another computer, or from before a crash.</summary>
    void LookAtAll()
    {
        GameProgressStats.InstanceOrNone?.UpdateStats();
        // Those that rest on a moment alone must stay out: without Counts and Is, IsReached would
        // call them reached at once.
        foreach (var achievement in Achievement.Open) if (achievement.Needs != null || AchievementFigures.Has(achievement.Counts)) Judge(achievement, []);
    }

    void Look(Moment moment, params ReadOnlySpan<Told> told) { foreach (var achievement in Achievement.ByMoment[moment]) Judge(achievement, told); }

    /// <summary>
    /// The key is on the untold list before the event is raised, so whoever listens already finds
    /// the achievement done and saved.
    /// </summary>
    void Judge(Achievement achievement, ReadOnlySpan<Told> told)
    {
        if (!SaveManager.IsLoaded || IsDone(achievement) || !IsReached(achievement, told)) return;
        SaveManager.ACHIEVEMENTS_UNTOLD.Add(achievement.Key);
        SaveManager.SaveAllDatas();
        OnUnlockAchievement.Raise(achievement.Key);
    }

    static bool IsDone(Achievement achievement) =>
        SaveManager.ACHIEVEMENTS_COMPLETED_ID_LIST.Contains(achievement.Key) || SaveManager.ACHIEVEMENTS_UNTOLD.Contains(achievement.Key);

    /// <summary>
    /// The order decides: Needs outweighs all else, then comes the bare moment, then what was told,
    /// and the table last. A told figure therefore wins over one of the same name in the table.
    /// </summary>
    bool IsReached(Achievement achievement, ReadOnlySpan<Told> told)
    {
        // Every needed key must stand in Open, as First throws otherwise. Needs are met as soon as
        // they are on the untold list, so one pass can reach an achievement and then a later one
        // that needs it.
        if (achievement.Needs is { } needs) return Array.TrueForAll(needs, key => IsDone(Achievement.Open.First(a => a.Key == key)));
        if (achievement.Counts == null && achievement.Is == null) return true;
        foreach (var figure in told) if (figure.Figure == (achievement.Counts ?? "")) return achievement.Accepts(figure.Number, figure.Word);
        return AchievementFigures.Has(achievement.Counts) && achievement.Accepts(AchievementFigures.Of(achievement.Counts!), "");
    }

    /// <summary>How far the player is with each.</summary>
    public static IReadOnlyList<AchievementState> States() => [.. Achievement.Open.Select(achievement =>
    {
        bool isDone = IsDone(achievement);
        // Value and All stay 0 here; Part still gives 1 for one that is done.
        if (isDone || !AchievementFigures.Has(achievement.Counts)) return new AchievementState(achievement, isDone);
        // A total of 1 or less has no steps on the way, so it becomes 0 and the row hides its bar;
        // 50 stays 50.
        return new AchievementState(achievement, isDone, AchievementFigures.Of(achievement.Counts!), achievement.Needed is > 1 and var all ? all : 0);
    })];

    public static int CountDone => Achievement.Open.Count(IsDone);

    public static void ShowAchievments()
    {
        InstanceOrNone?.LookAtAll(); // what is full on the page is reached
        MenuWindowsLoader.Open<AchievementsPage>().Show(States());
    }
}
