/*
 * Plays levels with a laboratory power or with borrowed knives and checks what they do over time,
 * through pauses, losses and checkpoints. For powers, Own starts a level with one buff active, and
 * key presses then trigger it; for knives, Take raises the collecting events, and Inventory and
 * InHand tell what is left and what is held. The run, the gate, the player and the controller come
 * from the level being played, so a level has to be started before any of them is used. PlayFor,
 * Seconds and Frames let the time pass between a deed and its check.
 */
using Brelvo.Engine.Physics;
using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Gameplay.Weapons;
using Brelvo.Game.Hud;
using Brelvo.Game.Hud.Indicators;
using Brelvo.Game.Player;
using Brelvo.Game.Player.FirstPerson;

namespace Brelvo.Tests;

/// <summary>The laboratory's powers and the borrowed knives in a level that is being played.</summary>
public class PowerTests : PlayedLevel
{
    static void Own(MegaBuffType buff)
    {
        Play(Level(3));
        // The buff joins the active ones before the three controls are initialized, so that they
        // start with it present. All three are set up, whichever buff is asked for.
        GameplayBuffsController.Instance!.GetActiveMegaBuffs().Add(buff);
        Controller._teleportToCheckpoint.Initialize();
        Controller._freezePlayer.Initialize();
        Controller._stopObstacles.Initialize();
        PlayFor(1.1f);
    }

    [Fact]
    public void A_return_to_the_checkpoint_costs_thirty_seconds_each_time()
    {
        Own(MegaBuffType.Checkpoints);
        Run.SetNewTimePassed(42);
        Run.SetStageTimePassed(12);
        Run.SetScore(100);
        List<float> told = [];
        GameEventsManager.OnChargeTime.Add(told.Add);
        var place = Player.motor.Position;
        Press(Key.C);
        // C has saved 42 s for the level and 12 s for the stage, and a return adds 30 to those
        // saved times: 72 and 42. The second return gives 72 again, not 102, because it starts
        // from the checkpoint and not from the run as it stands.
        for (int i = 0; i < 2; i++)
        {
            PlayFor(2);
            Run.SetScore(900); // what was earned since then can be earned again
            if (i == 1) GameEventsManager.Lose();
            Press(Key.B); // just after a loss nothing goes on
            Assert.Equal(i == 0, Vector3.Distance(place, Player.motor.Position) < 3);
            // The same key works once two seconds have passed since the loss.
            if (i == 1) { Seconds(2); Press(Key.B); }
            Assert.InRange(Vector3.Distance(place, Player.motor.Position), 0, 3);
            Assert.InRange(Run.GetLevelTimePassed(), 72, 72.2f);
            Assert.InRange(Run.GetStageTimePassed(), 42, 42.2f);
            Assert.Equal(100, Run.GetScore());
            Assert.True(Gate.IsGameProcessPlaying);
        }
        Assert.Equal([30, 30], told);
        // Going through the gate ends the checkpoint, so it cannot lead back into a stage already
        // left.
        PassGate();
        Assert.False(Controller.IsActiveCheckpoint);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Who_is_frozen_can_touch_everything_for_three_seconds()
    {
        Own(MegaBuffType.PlayerFreeze);
        Press(Key.Z);
        var obstacle = Scenes.Current.Add(new SceneObject { Tag = "Obstacle", Components = { new BoxCollider { Size = new(30, 4, 400) } } });
        // The obstacle is 400 long and centred 30 ahead, so the player is inside it from the first
        // moment and only the freeze keeps him from losing.
        obstacle.Position = Player.motor.Position + new Vector3(0, -1, 30);
        PlayFor(2.5f);
        GameEventsManager.Pause();
        Press(Key.Z);
        PlayFor(2);
        GameEventsManager.Resume();
        // Frozen time is now 2.5 + .3 = 2.8 s, and .5 more passes the three seconds. Counting the
        // pause would bring the loss too early, and a freeze renewed by the key pressed in the
        // pause would delay it past the last check.
        PlayFor(.3f);
        Assert.False(Gate.IsLoseWindowShow);
        PlayFor(.5f);
        Assert.True(Gate.IsLoseWindowShow);
    }

    [Fact]
    public void A_power_goes_back_to_the_checkpoint_with_what_was_left_of_it()
    {
        Own(MegaBuffType.StopDynamicObstacles);
        Press(Key.V);
        PlayFor(1);
        GameEventsManager.CreateCheckpoint();
        GameEventsManager.Lose();
        TryAgain();
        Frames(1);
        Assert.False(Gate.IsStopObstaclesBuffActive);
        GameEventsManager.LoadCheckpoint();
        // One of three seconds was used before the checkpoint, so after loading about two are
        // left: still active after 1.8, over after 2.1.
        PlayFor(1.8f);
        Assert.True(Gate.IsStopObstaclesBuffActive);
        PlayFor(.3f);
        Assert.False(Gate.IsStopObstaclesBuffActive);
        Press(Key.V); // it still loads
        Assert.False(Gate.IsStopObstaclesBuffActive);
    }

    static PlayerBonusWeaponsInventory Inventory => Player.Get<PlayerBonusWeaponsInventory>()!;
    static int InHand => Player.Object.Find<PlayerAnimationsController>()!.GetCurrentSkinInfo().ID;

    static void Take(params WeaponBonusType[] types) { foreach (var type in types) GameEventsManager.CollectWeaponBonus(WeaponBonusInformation.Of(type)); }

    /// <summary>What the player does with a jump, an ahead and a down knife, and which one he holds then; -1 for his own.</summary>
    public static TheoryData<string, int> Choices => new()
    {
        { "", 2 },
        { "next", -1 },
        { "previous", 1 },
        { "1", -1 },
        { "1 previous", 2 },
        { "2", 0 },
        { "5", -1 },
        { "2 use", 1 },
        { "use", 1 },
        { "use use use", -1 },
    };

    [Theory, MemberData(nameof(Choices))]
    public void A_borrowed_knife_is_chosen_and_used(string deeds, int chosen)
    {
        Play(Level(2));
        // His own knife is noted before anything is taken, as a borrowed one goes into the hand at
        // once.
        int own = InHand;
        WeaponBonusType[] all = [WeaponBonusType.Jump, WeaponBonusType.ForwardImpulse, WeaponBonusType.DownImpulse];
        Take(all);
        // The digits count his own knife as 1, so "2" is the first borrowed one, and "5", past the
        // last, gives his own. Next and previous go round in a ring that includes it. An empty
        // text gives no deeds.
        foreach (string deed in deeds.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (deed == "next") PlayerInput.OnNextWeapon.Raise();
            else if (deed == "previous") PlayerInput.OnPreviousWeapon.Raise();
            else if (deed == "use") PlayerInput.OnUseWeaponBonus.Raise();
            else Press(Key.D0 + int.Parse(deed));
            Frames(2);
        }
        Assert.Equal(chosen < 0 ? own : WeaponBonusInformation.Of(all[chosen]).Item, InHand);
        // Splitting at "use" gives one piece more than there are uses: "2 use" makes two pieces,
        // so 3 - 2 + 1 = 2 knives remain.
        Assert.Equal(3 - deeds.Split("use").Length + 1, Inventory.GetWeaponsCountInInventory());
        Assert.Empty(Errors);
    }

    [Fact]
    public void Sparks_weigh_until_there_are_four()
    {
        Play(Level(2));
        Take(WeaponBonusType.Jump, WeaponBonusType.Energy);
        PlayerInput.OnUseWeaponBonus.Raise();
        // With a single spark the use spends nothing: the jump knife and the spark both stay.
        Assert.Equal((2, 1), (Inventory.GetWeaponsCountInInventory(), Gate.NoEnergyLevel));
        Take(WeaponBonusType.Energy, WeaponBonusType.Energy, WeaponBonusType.Energy);
        PlayerInput.OnUseWeaponBonus.Raise();
        // Four sparks and the jump make five, and now a use does spend one. Three sparks and the
        // jump remain.
        Assert.Equal((4, 3), (Inventory.GetWeaponsCountInInventory(), Gate.NoEnergyLevel));
        GameEventsManager.EnergyBarrier();
        Assert.Equal((0, 0), (Inventory.GetWeaponsCountInInventory(), Gate.NoEnergyLevel));
    }

    [Fact]
    public void The_display_follows_the_knives_of_a_checkpoint()
    {
        Play(Level(2));
        Take(WeaponBonusType.Jump);
        Inventory.SaveToCheckpoint();
        GameEventsManager.ClearWeaponBonusesInventory();
        // This knife is taken after the save, so the display has to drop it again when the
        // checkpoint is loaded.
        Take(WeaponBonusType.DownImpulse);
        Inventory.LoadFromCheckpoint();
        var bar = HudController.Instance!.Object.Children.SelectMany(Below).OfType<WeaponBonusesInventoryView>().Single();
        Assert.Equal(["jump"], Below(bar.Children[0]).OfType<PowerSlot>().Select(slot => slot.Icon));
    }

    [Fact]
    public void Who_is_sent_back_to_the_start_of_a_stage_finds_its_knives_there()
    {
        Play(Designed("""{ "knife": "jump", "at": 0.5, "up": 3 }, { "knife": "ahead", "at": 0.6, "up": 3 }"""));
        // The knives are put into an array before they are collected, so the later count looks at
        // the same ones whatever collecting does to them.
        WeaponBonus[] knives = [.. Run.GetCurrentStage()!.Object.All<WeaponBonus>().Where(k => k.Object.IsActive)];
        foreach (var knife in knives) knife.Collect(Player.Object);
        // One knife is used and one is kept, so both kinds have to come back to the stage and
        // leave the inventory.
        PlayerInput.OnUseWeaponBonus.Raise();
        GameEventsManager.CollectTeleportToSpawn(); // as after a secret was found
        Assert.Equal((0, 0), (Inventory.GetWeaponsCountInInventory(), knives.Count(k => k.IsCollected)));
    }
}
