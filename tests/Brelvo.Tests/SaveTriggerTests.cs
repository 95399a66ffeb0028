/*
 * Checks which game events lead to a save and how far it reaches: into memory or on to the cloud.
 * SaveDataController listens to the events and SaveManager does the saving, so the constructor
 * brings both to life and lets a frame and a second pass before a test acts.
 */
using Brelvo.Game.Items;
using Brelvo.Game.Menu.Selection;
using Brelvo.Game.Services;

namespace Brelvo.Tests;

public class SaveTriggerTests : Fresh
{
    static readonly SkinInfo Prime = new() { SkinItemRarity = SkinItemRarity.Prime };

    public SaveTriggerTests()
    {
        Live(new SaveManager());
        Live(new SaveDataController());
        Frames(1);
        Seconds(1);
    }

    [Fact]
    public void Every_sixth_request_asks_for_a_cloud_copy_but_not_while_a_scene_loads()
    {
        var loader = Live(new SceneLoader());
        loader.IsLoadingScene = false;
        // Five requests are one too few. The sixth comes while a scene loads and has no effect, so
        // the next one after the loading has to ask.
        Requests(5);
        Assert.False(SaveManager.NeedToSaveToCloud);
        loader.IsLoadingScene = true;
        Requests(3);
        Assert.False(SaveManager.NeedToSaveToCloud);
        loader.IsLoadingScene = false;
        Requests(1);
        Assert.True(SaveManager.NeedToSaveToCloud);

        // It begins to count anew, and a purchase counts twice.
        SaveManager.NeedToSaveToCloud = false;
        Requests(4);
        // Four requests and a purchase worth two make six.
        Purchaser.OnBoughtProduct.Raise();
        Assert.True(SaveManager.NeedToSaveToCloud);

        static void Requests(int count) { for (int i = 0; i < count; i++) SaveDataController.SaveCloud(); }
    }

    [Fact]
    public void Something_precious_goes_to_the_cloud_at_once_but_not_among_many()
    {
        int copies = 0;
        SaveDataController.OnSaveToCloud.Add(() => copies++);
        // Neither precious items dropped together nor a single common one may cause a copy.
        MenuEventsManager.DropItems([Prime, Prime]);
        InventoryKnives.OnDropItem.Raise(new SkinInfo());
        Assert.Equal(0, copies);
        InventoryKnives.OnDropItem.Raise(Prime);
        // Two, because one cloud save raises the event twice.
        Assert.Equal(2, copies);
        Assert.False(SaveManager.NeedToSaveToCloud);
    }

    [Fact]
    public void Equipping_writes_its_group_only_and_only_into_memory()
    {
        SaveManager.SaveAllDatas();
        (SaveManager.EQUIPED_SKIN_ID, SaveManager.COUPONS) = (3, 4);
        InventoryKnives.OnEquip.Raise();
        // Equipping refreshes its own group in the cache, so the coupons still read 0 there until
        // the next stage saves the rest.
        Assert.Equal((3, 0), (SaveManager.LoadFromCache("EQUIPED_SKIN_ID", 0), SaveManager.LoadFromCache("COUPONS", 0)));
        GameEventsManager.NextStage();
        Assert.Equal(4, SaveManager.LoadFromCache("COUPONS", 0));
    }
}
