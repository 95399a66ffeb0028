/*
 * Plays small quests, built step by step, against a fresh QuestManager and checks how progress
 * moves, falls back, is kept and is paid. The helpers raise game events on the one live manager
 * and read the current step back from it. Making a second manager with the same quest stands for a
 * new start of the program, so whatever survives that was saved. The last two tests also play a
 * level, to see when a message pauses the game.
 */
using Brelvo.Game.Hud;
using Brelvo.Game.Hub.Quests;
using Brelvo.Game.Hub.Windows;
using Brelvo.Game.Level;

namespace Brelvo.Tests;

public class QuestTests : PlayedLevel
{
    const int Begins = 1, Goes = 2;

    static QuestStepDefinition Say => new(1, 0, 0, 0, false);
    static QuestStepDefinition Collect(int count) => new(0, count, 101, 0, false);
    static QuestStepDefinition Enter(int zone, bool run = false) => new(0, 0, 0, zone, run);
    static QuestDefinition Quest(params QuestStepDefinition[] steps) => new(Begins, "counted", "quay", null, steps, [new(Coins: 500)]);

    /// <summary>
    /// Destroys the live manager first, so that Instance, which the helpers below use, is the new
    /// one. Initialize then takes up what was saved.
    /// </summary>
    static QuestManager Manager(QuestDefinition quest)
    {
        QuestManager.InstanceOrNone?.Object.DestroyNow();
        var quests = Live(new QuestManager { Definitions = [quest] });
        quests.Initialize();
        return quests;
    }

    static void GoTo(int zone) => QuestManager.Instance!.RaiseGameEvent(new(QuestEventType.EnterZone, zone));
    static void PickUp(int thing) => QuestManager.Instance!.RaiseGameEvent(new(QuestEventType.Pickup, 101, thing));
    static int Step => QuestManager.Instance!.GetRuntimeQuestByID(Begins).CurrentStepIndex;

    [Fact]
    public void What_has_to_be_done_in_one_go_begins_anew_with_the_level()
    {
        // Zone 1 may be done on its own, zones 2 to 4 only in one run. A restart at step 3
        // therefore falls back to step 1, where the run begins, and not to 0.
        var quest = Quest(Enter(1), Enter(2, run: true), Enter(3, run: true), Enter(4, run: true));
        Manager(quest).StartQuest(Begins);
        foreach (int zone in (int[])[1, 2, 3]) GoTo(zone);
        Assert.Equal(3, Step);
        GameEventsManager.RestartLevel();
        Assert.Equal(1, Step);
        GoTo(2);
        Manager(quest); // the program was started anew
        Assert.Equal(0, Step);
    }

    [Fact]
    public void The_same_thing_counts_once_and_the_reward_comes_once()
    {
        var quest = Quest(Collect(3));
        Manager(quest).StartQuest(Begins);
        // Thing 4 is picked up twice but counts once, so three pickups make 2 of 3. Indices go
        // from 0 to 15; 16 is refused with an error and counts nothing.
        foreach (int thing in (int[])[0, 4, 4]) PickUp(thing);
        Assert.Equal(2, Manager(quest).GetRuntimeQuestByID(Begins).Collected); // it was kept
        PickUp(16);
        Assert.Equal("Collectable index out of ushort range: 16", Assert.Single(Errors));
        long before = SaveManager.CURRENCY_LONG;
        PickUp(15);
        // Nobody handed it over.
        Assert.Equal((QuestStatus.Completed, before), (QuestManager.Instance!.GetRuntimeQuestByID(Begins).Status, SaveManager.CURRENCY_LONG));
        // Completing paid nothing yet. The first new manager pays the 500, the second finds them
        // paid.
        for (int i = 0; i < 2; i++) Manager(quest);
        Assert.Equal(before + 500, SaveManager.CURRENCY_LONG);
        Assert.False(QuestManager.Instance!.StartQuest(Begins));
    }

    [Fact]
    public void A_message_comes_again_until_it_was_read()
    {
        SaveManager.TUTORIALS_COMPLETED.Add("visit_polygon");
        Play(Level(1, name: LevelInformation.Hub));
        Manager(Quest(Say, Enter(Goes))).StartQuest(Begins);
        Frames(2);
        Assert.True(Gate.IsPermanentPause);
        GameEventsManager.RestartLevel();
        Assert.False(Gate.IsPermanentPause);
        Frames(2);
        Assert.True(Gate.IsPermanentPause);

        var window = RunWindows.Instance!.Object.Children.SelectMany(c => c.Children).OfType<QuestMessageWindow>().Single();
        // The first Submit only shows the rest of the text; the second closes the window, ends the
        // step and lifts the pause.
        window.FirstFocus!.Submit(); // the rest of the page
        window.FirstFocus!.Submit();
        Frames(2);
        Assert.Equal((1, false), (Step, Gate.IsPermanentPause));
    }

    /// <summary>Otherwise every level would begin with it.</summary>
    [Fact]
    public void A_message_of_the_harbour_stops_nobody_in_a_level()
    {
        Play(Level(1));
        Manager(Quest(Say)).StartQuest(Begins);
        Frames(2);
        Assert.False(Gate.IsPermanentPause);
        Assert.Empty(HudController.Instance!.Object.Find<QuestsInfoUI>(inactiveToo: true)!.Object.Children); // nothing can be done about it here
    }
}
