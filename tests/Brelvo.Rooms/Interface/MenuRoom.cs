/*
 * Runs the game's own Menu scene over a made-up save. Build adds the lasting managers, hooks the
 * changes to the save to the moment before the database counts as loaded, and then moves the
 * scene's children into the room. Progress writes that save: five Surf levels done, a sixth begun,
 * and cases, items and currency in stock. The words of the choice, split at slashes, can be
 * combined.
 */
using Brelvo.Engine.UI.Windows;
using Brelvo.Game.Items;
using Brelvo.Game.Level;
using Brelvo.Game.Menu;
using Brelvo.Game.Menu.Selection;
using Brelvo.Game.World;

namespace Brelvo.Rooms.Interface;

public sealed class MenuRoom : Room
{
    public override string About =>
        "the menu of a player who has come some way; menu:levels shows the level selection, menu:levels/ru in Russian, "
        + "menu:new a new player's, menu:rest what comes when nobody touches it";
    /// <summary>
    /// "rest" needs longer, since the menu has to stand untouched before anything begins.
    /// </summary>
    public override float Seconds => Choice.Contains("rest") ? 12 : 5;

    public override void Build(Scene scene)
    {
        var words = Choice.Split('/');
        foreach (var lasting in (Component[])[new LocalizationManager(), new LevelsHandler(), new GlobalShaderValues(), new SceneLoader()])
            Scenes.Lasting.Add(new SceneObject { Components = { lasting } });
        SceneLoader.Instance!.IsLoadingScene = false;
        // Progress reads LevelsHandler.Instance, so the managers must be added before this handler
        // runs. "new" leaves it out, and the save stays as it was.
        if (!words.Contains("new")) SaveManager.OnBeforeDatabaseLoaded.Add(Progress);
        if (words.Contains("ru")) SaveManager.OnBeforeDatabaseLoaded.Add(() => SaveSettingsValues.CURRENT_LANGUAGE_ID = LocalizationManager.Russian);
        var menu = AssetCatalogue.All.Scenes[SceneNames.Menu](default).Result;
        foreach (var child in menu.Children.ToArray()) scene.Add(child);
        // Only possible after the children have been added, as Find would have no MenuLevel to
        // return before. One second instead of the usual wait keeps the run within the room's 12
        // seconds.
        if (words.Contains("rest")) scene.Find<MenuLevel>()!._secondsUntilRun = 1;
        if (words.Contains("levels"))
            MenuEventsManager.OnMenuLoaded.Add(() =>
            {
                scene.Find<Canvas>();
                // Looks only at window managers that are direct children of a canvas; deeper ones
                // are not reached.
                foreach (var pages in Canvases.All.SelectMany(c => c.Children.OfType<WindowManager>())) pages.Open(LevelSelectorController.Panel);
                Focus.Set(Focus.Current);
            });
    }

    internal static void Progress()
    {
        SaveManager.TUTORIALS_COMPLETED.AddRange(["goals", "cases"]);
        // At least six Surf levels are needed: 0 to 4 are completed, and index 5 is the one in
        // progress.
        var levels = LevelsHandler.Instance!.AllNormalLevelsInfo.Where(l => l.LevelBase == LevelInformation.LevelBaseType.Surf).ToList();
        for (int i = 0; i < 5; i++)
        {
            SaveManager.COMPLETED_LEVELS.Add(levels[i].LevelNumber);
            // The factors are .9, 1.05, 1.2, 1.35 and 1.5, so the first time beats the developer's
            // and the others fall behind it more and more.
            SaveManager.TIME_COMPLETED_LEVELS[levels[i].LevelNumber] = levels[i].BestDeveloperTimeResult * (.9f + i * .15f);
            // Keyed by the level's name, while times and runs are keyed by its number.
            SaveManager.SCORE_COMPLETED_LEVELS[levels[i].LevelName] = 5120;
            // Takes 3, 2, 1 and 0 rewards for the first four levels. The fifth asks for -1, which
            // Take treats as none.
            foreach (var reward in levels[i].MenuLevelReward!.Rewards.Take(3 - i)) SaveManager.COMPLETED_REWARDS_MENU_LEVELS.Add(reward.RewardId);
            SaveManager.LEVEL_RUNS[levels[i].LevelNumber] = new() { Best = [new(61234, DateTime.UnixEpoch), new(71234, DateTime.UnixEpoch)], LastPlace = 2 };
        }
        // Not among the completed levels; it gets a saved time and stage instead, so the menu has
        // a run to continue.
        var now = levels[5];
        SaveManager.PLAY_LEVEL_NAME = now.LevelName;
        SaveManager.NOT_COMPLETED_LEVEL_TIME_STATES[now.LevelName] = 62;
        SaveManager.NOT_COMPLETED_LEVEL_STAGE_NUMBER_STATES[now.LevelName] = 2;
        foreach (var (id, count) in ((int, int)[])[(1, 7), (2, 3), (5, 12), (4, 2), (8, 1), (15, 1), (12, 4)]) SaveManager.SAVED_CASES_DICTIONARY[id] = count;
        SaveManager.SAVED_PLATFORM_PATTERNS = [0, 1, 2, 4, 4, 6, 7, 10, 12, 12, 15, 19];
        (SaveManager.CASES_OPENED, SaveManager.SHOP_TUTORIAL_IS_COMPLETED, SaveManager.INVENTORY_TUTORIAL_IS_COMPLETED) = (37, true, true);
        // Owns one of each item whose ID divides by five, which gives a mixed but repeatable
        // inventory.
        foreach (var item in ItemsInformationController.Asset.GetCombinedSkinInfos().Where(i => i.ID % 5 == 0))
            SaveManager.ALL_ITEMS_GOT_DICTIONARY[item.ID] = 1;
        SaveQuestValues.QUEST_STATUS[1] = SaveQuestValues.QUEST_CURRENT_STEP[1] = 1;
        (SaveManager.CURRENCY_LONG, SaveMultiplayerValues.LIKES, SaveSettingsValues.USERNAME) = (128460, 1284, "Mara");
    }
}
