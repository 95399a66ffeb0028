/*
 * Plays a level to its win and then opens the menu while a lasting listener throws at each event
 * it overhears. The exceptions must end in the error log, and the reward, the saved level and the
 * menu must come as usual.
 */
using Brelvo.Game.Menu;
using Brelvo.Game.Services;

namespace Brelvo.Tests;

public class ServiceTests : PlayedLevel
{
    /// <summary>Outlives the scenes, and so began to listen before everybody in them.</summary>
    sealed class Achievements : Component
    {
        protected override void OnEnable()
        {
            foreach (var happening in (GameEvent[])
            [
                GameEventsManager.OnLevelComplete,
                GameEventsManager.OnLevelCompleteDataWrote,
                MenuEventsManager.OnMenuLoaded,
            ])
                this.Overhear(happening, () => throw new InvalidOperationException("no achievement"));
        }
    }

    static void OpenMenu() => Scenes.Open(AssetCatalogue.All.Scenes[SceneNames.Menu](default).Result);

    [Fact]
    public void A_failing_achievement_costs_neither_the_win_nor_the_menu()
    {
        Scenes.Lasting.Add(new SceneObject { Components = { new Achievements() } });
        Play(Level(1));
        long before = SaveManager.CURRENCY_LONG;
        GameEventsManager.LevelComplete();
        Seconds(1);
        Assert.Equal(150, SaveManager.CURRENCY_LONG - before);
        Assert.Equal([7], SaveManager.LoadFromCache<List<int>>("COMPLETED_LEVELS", []));
        // One error for the win and one for its written data; the menu brings the third.
        Assert.Equal(2, Errors.Count);

        OpenMenu();
        Frames(10);
        Assert.True(MenuController.Instance!.IsLoaded);
        Assert.Equal(3, Errors.Count(e => e.Contains("no achievement")));
    }
}
