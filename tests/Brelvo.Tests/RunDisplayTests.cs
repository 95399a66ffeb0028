/*
 * Plays short test levels and reads the labels and icons that the HUD shows for tricks, bonuses
 * and stage times. Find and Texts search the scene tree below the HUD, and events or player values
 * are set by hand to bring about a state. Time has to pass after each change, in frames or
 * seconds, before the display is read.
 */
using Brelvo.Game.Gameplay.Tricks;
using Brelvo.Game.Gameplay.Weapons;
using Brelvo.Game.Hud;
using Brelvo.Game.Hud.Indicators;
using Brelvo.Game.Hud.Pause;

namespace Brelvo.Tests;

/// <summary>What the display tells of tricks and times while the player runs.</summary>
public class RunDisplayTests : PlayedLevel
{
    public RunDisplayTests() => Live(new LocalizationManager());

    static T Find<T>() where T : SceneObject => Below(HudController.Instance!.Object).OfType<T>().First();
    /// <summary>
    /// Labels that are inactive or wholly faded out are left out, so a row that has vanished counts
    /// as gone even if its object remains.
    /// </summary>
    static string[] Texts(SceneObject of) => [.. Below(of).OfType<Label>().Where(l => l.IsActive && l.Fade.Alpha > 0).Select(l => l.Text)];

    [Fact]
    public void The_newest_trick_stands_on_top_until_it_was_read()
    {
        Play(Level(2));
        // Four kinds of trick follow each other quickly below. The high limit keeps this combined
        // trick from completing as well and adding a title.
        Player.Get<TrickDifferentTricksInShortTime>()!._countTricksForComplete = 99;
        void Do<T>() where T : Trick { var trick = Player.Get<T>()!; trick.OnComplete.Raise(trick); Seconds(.6f); }
        // A row has two spaces and a plus sign between its title and its points. Splitting at the
        // two spaces leaves the title.
        string[] Titles() => [.. Texts(Find<TricksPanel>()).Where(t => t.Contains("  +")).Select(t => t.Split("  ")[0])];
        Do<Trick360>();
        Do<TrickFly>();
        Do<TrickDestroyer>();
        Do<TrickFly>();
        // The second long flight moves its row to the top and adds none. A fourth kind then pushes
        // out the oldest row, "Full turn".
        Assert.Equal(["Long flight", "Gun breaker", "Full turn"], Titles());
        Do<TrickNearObstacle>();
        Assert.Equal(["Close call", "Long flight", "Gun breaker"], Titles());
        Assert.Contains($"{Run.GetScore():N0}", Texts(Find<TricksPanel>()));
        PlayFor(5);
        Assert.Empty(Titles());
        Assert.Equal(0, Find<TricksPanel>().ComboAlpha);
        Do<TrickFly>();
        GameEventsManager.RestartLevel();
        Frames(2);
        Assert.Empty(Titles());
    }

    [Fact]
    public void What_changes_while_the_display_is_hidden_is_right_when_it_is_back()
    {
        Play(Level(3));
        int Knives() => Below(Find<WeaponBonusesInventoryView>()).OfType<PowerSlot>().Count(slot => slot.IsActive);
        bool ShowsJump() => Below(HudController.Instance!.Object).SelectMany(part => part.Components).OfType<JumpButton>().First()._activeState.ActiveSelf;
        PlayFor(1);
        GameEventsManager.CollectWeaponBonus(WeaponBonusInformation.Of(WeaponBonusType.Jump));
        Player.movementValues.UseJump();
        Frames(2);
        Assert.Equal((2, false), (Knives(), ShowsJump()));
        GameEventsManager.Lose();
        Seconds(2);
        Scenes.Find<GamePause>()!.ResumeGame();
        Frames(2);
        // The loss clears the knives and gives the jump back while the display is hidden, so it
        // must catch up on return.
        Assert.Equal((true, 0, true), (Gate.IsGameProcessPlaying, Knives(), ShowsJump()));

        PassGate();
        PlayFor(1);
        Assert.NotEqual(["[2]", "-:-:-"], Texts(Find<SplitList>().Stages[1]));
        Scenes.Find<GamePause>()!.PauseGame();
        Seconds(.2f);
        Scenes.Find<GamePause>()!.RestartGame();
        Frames(2);
        Assert.Equal(["[2]", "-:-:-"], Texts(Find<SplitList>().Stages[1]));
    }

    [Fact]
    public void Each_stage_has_its_time_beside_the_best_one()
    {
        SaveManager.TIME_COMPLETED_STAGES["Teststage0"] = 83.5f;
        Play(Level(3));
        PlayFor(2);
        var stages = Find<SplitList>().Stages;
        // The label at index 1 is the running time and differs from run to run, so it is left out.
        // The best time of 83.5 seconds reads as 1 minute, 23 seconds and 500 milliseconds.
        Assert.Equal(["[1]", "01:23:500"], Texts(stages[0]).Where((_, i) => i != 1));
        Assert.Equal(["[2]", "-:-:-"], Texts(stages[1]));
        PassGate();
        Frames(2);
        Assert.Equal(Texts(stages[0])[1], Texts(stages[0])[2]); // a new record
        GameEventsManager.RestartLevel();
        Frames(2);
        Assert.Equal(["[2]", "-:-:-"], Texts(stages[1]));
    }
}
