/*
 * Measures how researched item collections change play. One test runs and jumps with the same
 * items before and after research and compares the ratios, so the level's own numbers cancel out.
 * The other uses the stage buttons of the pause to begin a level further on, first while it isn't
 * passed and then when it is. Equipment and research are set in the static save before the level
 * starts.
 */
using Brelvo.Game.Items;

namespace Brelvo.Tests;

/// <summary>What research does to a run, with the items and numbers of the game.</summary>
public class BuffTests : PlayedLevel
{
    /// <summary>Runs for five seconds and jumps once: metres run, metres high, and seconds in the air.</summary>
    static float[] RunAndJump()
    {
        Play(Level(1));
        var from = Player.motor.Position;
        PlayFor(5);
        float far = Player.motor.Position.Z - from.Z, floor = Player.motor.Position.Y, high = 0;
        int frames = 0;
        Devices.Press(Key.Space);
        // The first ten frames count whatever the height, since the player is still near the floor
        // just after the press; from then on the loop ends when he is within .05 of it again.
        for (float above = 0; frames < 10 || above > .05f; frames++)
        {
            Frames(1);
            above = Player.motor.Position.Y - floor;
            high = Math.Max(high, above);
        }
        Devices.Release(Key.Space);
        return [far, high, frames / 60f];
    }

    [Theory]
    [InlineData(ItemCollectionName.Gradient, 1.02f, 1, 1)] // top speed, and a little sooner there
    [InlineData(ItemCollectionName.Lava, 1.02f, 1.2f, 1.1f)]
    [InlineData(ItemCollectionName.Antigravity, 1.02f, 1.1f, 1.15f)]
    public void Research_is_felt(ItemCollectionName worn, float farther, float higher, float longer)
    {
        var items = ItemCollectionsData.GetItemsInCollection(worn);
        SaveManager.EQUIPED_WEAPON_BUFF_SKIN = items.First(i => i.SkinItemType == SkinItemType.Knife).ID;
        SaveManager.EQUIPED_HANDS_BUFF_SKIN = items.First(i => i.SkinItemType == SkinItemType.Hands).ID;
        // The items are worn in this run too, so the ratio shows the research alone and not the
        // items.
        var plain = RunAndJump();
        SaveLaboratoryValues.COLLECTIONS_LEVEL[(int)worn] = 2;
        var buffed = RunAndJump();
        float[] least = [farther, higher, longer];
        // The window is narrow on purpose: a factor of 1.2 passes from 1.199 to 1.29, so a bonus
        // applied twice (1.44) fails. The .001 below leaves room for rounding where nothing should
        // change.
        for (int i = 0; i < least.Length; i++) Assert.InRange(buffed[i] / plain[i], least[i] - .001f, least[i] + .09f);
    }

    /// <summary>From the pause, as the player does it.</summary>
    [Fact]
    public void Who_has_researched_it_begins_a_passed_level_at_any_stage()
    {
        SaveManager.EQUIPED_WEAPON_BUFF_SKIN =
            ItemCollectionsData.GetItemsInCollection(ItemCollectionName.Hologram).First(i => i.SkinItemType == SkinItemType.Knife).ID;
        SaveLaboratoryValues.COLLECTIONS_LEVEL[(int)ItemCollectionName.Hologram] = 3;
        Play(Level(4));
        PlayFor(1);
        JumpTo(2);
        Assert.Equal(0, Run.GetCurrentStageIndex()); // not passed yet

        SaveManager.COMPLETED_LEVELS = [Run.GetLevelInformation().LevelNumber];
        JumpTo(2);
        // The shortcut has its price: rewards are halved, and the level's time reads at least 600
        // seconds though the test has played about one.
        Assert.Equal((2, .5f, true), (Run.GetCurrentStageIndex(), Run.StagesTeleportReduceRewardsMultiplier, Gate.IsGameProcessPlaying));
        Assert.InRange(Run.GetLevelTimePassed(), 600, 601);

        static void JumpTo(int stage)
        {
            GameEventsManager.Pause();
            Seconds(.5f);
            // Counts from zero, as the stage index does, so 2 presses the third button.
            Scenes.Current.All<Game.App.Widgets.IndexButton>().ElementAt(stage)._button.Submit();
            Seconds(.5f);
            GameEventsManager.Resume();
        }
    }
}
