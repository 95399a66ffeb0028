/*
 * Checks which events the static hubs GameEventsManager and MenuEventsManager raise, in what
 * order, and when they hold them back. Each test hangs up the components it needs, adds listeners
 * that write into _told, calls the hub's methods and compares the list. Listeners must be added
 * before the call, as only what is raised afterwards is noted.
 */
using Brelvo.Game.Hud.Results;
using Brelvo.Game.Items;
using Brelvo.Game.Level;
using Brelvo.Game.Menu.Selection;
using Brelvo.Game.Multiplayer;

namespace Brelvo.Tests;

public class EventHubTests : Fresh
{
    readonly List<string> _told = [];

    /// <summary>Notes the name of every hub event without arguments when it is raised.</summary>
    void HearEverything()
    {
        // Goes over the public fields by reflection, so an event that is added to the hub is heard
        // without a change here. Should a method then raise it, the expected orders have to name
        // it.
        foreach (var field in typeof(GameEventsManager).GetFields())
            if (field.GetValue(null) is GameEvent happening) happening.Add(() => _told.Add(field.Name));
        // This event carries an index, so the loop passes it by; it is noted as "to 3" for index
        // 3.
        GameEventsManager.OnTransitionToStageByIndex.Add(index => _told.Add($"to {index}"));
    }

    public static TheoryData<Action, string> Orders => new()
    {
        { GameEventsManager.LevelComplete, "OnLevelComplete OnAfterLevelCompleted" },
        { GameEventsManager.ForceLevelComplete, "OnForceLevelComplete" },
        { GameEventsManager.Lose, "OnLose OnLoseWindowAds" },
        { GameEventsManager.Pause, "OnPause OnAfterPaused" },
        { GameEventsManager.TryAgain, "OnBeforeTryAgain OnTryAgain OnAfterTryAgain" },
        { GameEventsManager.RestartLevel, "OnBeforeRestart OnRestart" },
        { GameEventsManager.BackToMenu, "OnBeforeBackMenu OnBackMenu" },
        { GameEventsManager.NextStage, "OnTransition OnBeforeNextStageInitialized OnNextStageInitialized" },
        { () => GameEventsManager.TeleportStageByIndex(3), "to 3 OnBeforeNextStageInitialized OnNextStageInitialized" },
    };

    [Theory, MemberData(nameof(Orders))]
    public void Events_come_in_the_order_that_listeners_rely_on(Action raiser, string order)
    {
        Live(new MultiplayerLevelBestTime());
        HearEverything();
        raiser();
        Assert.Equal(order, string.Join(' ', _told));
    }

    /// <summary>
    /// In order: a level not yet won completes whatever time is left; a won one doesn't outside a
    /// race, nor in a race with half a second left, but does once the time is 0.
    /// </summary>
    [Theory]
    [InlineData(false, false, 60, true)]
    [InlineData(true, false, 0, false)]
    [InlineData(true, true, 0.5f, false)]
    [InlineData(true, true, 0, true)]
    public void A_won_level_completes_again_only_when_a_race_runs_out(bool won, bool race, float left, bool completes)
    {
        GameWin._isWinState = won;
        Live(new MultiplayerController { EnabledMultiplayer = race });
        Live(new MultiplayerLevelBestTime { RemainingTime = left });
        HearEverything();
        GameEventsManager.LevelComplete();
        GameEventsManager.ForceLevelComplete();
        // Three events are two from LevelComplete and one from ForceLevelComplete. If refused,
        // each of the two calls logs one error instead.
        Assert.Equal(completes ? 3 : 0, _told.Count);
        Assert.Equal(completes ? 0 : 2, Errors.Count(e => e.StartsWith("GameWin._isWinState == true")));
    }

    [Fact]
    public void No_energy_is_told_only_when_it_changes()
    {
        Live(new GameProcess());
        GameEventsManager.OnEnableNoEnergy.Add(level => _told.Add($"{level}"));
        GameEventsManager.OnDisableNoEnergy.Add(() => _told.Add("off"));
        GameEventsManager.DisableNoEnergy();
        // Level 0 equals the state at the start and the second 2 repeats the first, so both are
        // silent; 2 and 3 are told. Likewise only the middle one of the three disabling calls is
        // heard.
        foreach (int level in new[] { 0, 2, 2, 3 }) GameEventsManager.EnableNoEnergy(level);
        GameEventsManager.DisableNoEnergy();
        GameEventsManager.DisableNoEnergy();
        Assert.Equal("2 3 off", string.Join(' ', _told));
    }

    [Fact]
    public void Items_are_looked_at_in_the_menu_only()
    {
        var knife = new SkinInfo();
        MenuEventsManager.OnViewItem.Add(item => _told.Add(item == knife ? "knife" : "?"));
        GameController.IsGameScene = true;
        MenuEventsManager.ViewItem(knife);
        GameController.IsGameScene = false;
        MenuEventsManager.ViewItem(knife);
        // Single also proves that the call made in the game scene was dropped and not merely put
        // off.
        Assert.Equal("knife", Assert.Single(_told));
    }
}
