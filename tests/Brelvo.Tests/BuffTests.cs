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
        var plain = RunAndJump();
        SaveLaboratoryValues.COLLECTIONS_LEVEL[(int)worn] = 2;
        var buffed = RunAndJump();
        float[] least = [farther, higher, longer];
        for (int i = 0; i < least.Length; i++) Assert.InRange(buffed[i] / plain[i], least[i] - .001f, least[i] + .09f);
    }
}
