/*
 * Adds an object with memory figures to the gameplay and menu scenes; only the menu's also gets a
 * row of buttons. Both are built in any case, and the debug setting decides whether they are
 * active.
 */
using Brelvo.Game.Items;

namespace Brelvo.Game.Setup;

/// <summary>For whoever builds the game: what it takes of the memory, and buttons below the menu. data/build.jsonc switches them on.</summary>
sealed class DeveloperTools : IAssetSource
{
    public void AddTo(AssetCatalogue catalogue)
    {
        catalogue.AddToScene(SceneNames.Gameplay, () => Tools());
        catalogue.AddToScene(SceneNames.Menu, () => Tools(
            Tool("debug.items", AddItems, new ButtonDebugAddItems()),
            Tool("debug.cases", new DebugClearData().ClearData),
            Tool("debug.day", () => Utilities.DebugDayIncome++)));
    }

    /// <summary>
    /// Called without buttons, as for gameplay, it still builds the canvas, with an empty row.
    /// </summary>
    static SceneObject Tools(params Button[] buttons) => new("Developer tools")
    {
        ActiveSelf = DebugParameters.GetEnableDebugFunctionsOnDevice(),
        Components = { new MemoryStatsView() },
        Children =
        {
            new Canvas { Order = 1, Children = { new Row { Place = new(Anchor.Bottom, 0, -Theme.Space.X2), Gap = Theme.Space.X2, Children = { buttons } } } },
        },
    };

    static Button Tool(string text, Action act, params Component[] parts) =>
        new(text) { Format = ButtonFormat.Small, TakesFocus = false, OnClick = act, Components = { parts } };

    /// <summary>
    /// Goes through the values of SkinItemType and gives each inventory the whole list it returns
    /// for its own type. Saving waits until after the loop, so one write covers them all.
    /// </summary>
    static void AddItems()
    {
        foreach (var type in Enum.GetValues<SkinItemType>())
        {
            var inventory = Inventory.Of(type);
            inventory.AddMultipleSkins(inventory.GetAllSkinsByType());
        }
        SaveManager.SaveAllDatas();
    }
}
