/*
 * Fills a grid with the cells of up to 45 items and measures how long their pictures take. Build
 * chooses the items by Choice and sets up the canvas; Filler then adds the cells, waits for the
 * last picture and prints the time and the frames.
 */
using System.Diagnostics;
using Brelvo.Game.Items;
using Brelvo.Game.Items.Models;
using Brelvo.Game.Items.Windows;
using Brelvo.Game.World;

namespace Brelvo.Rooms;

public sealed class ItemPicturesRoom : Room
{
    public override string About =>
        "items as their cells show them, and how long the pictures take; item-pictures:2 turns the page, item-pictures:lava, :prime or :hands chooses";
    public override float Seconds => 6;

    public override void Build(Scene scene)
    {
        AddWorld(scene, LevelColors.Turquoise);
        Scenes.Lasting.Add(new SceneObject("Texts") { Components = { new LocalizationManager() } });
        const int page = 45;
        // A number is a page counted from 1, so 2 skips 45 items and shows the 46th to the 90th.
        // Other text filters by collection, rarity and type without regard to case; an empty
        // Choice matches everything and so shows the first 45.
        bool isPage = int.TryParse(Choice, out int number);
        var items = ItemsInformationController.Asset.GetCombinedSkinInfos()
            .Where(i => isPage || $"{i.CollectionName} {i.SkinItemRarity} {i.SkinItemType}".Contains(Choice, StringComparison.OrdinalIgnoreCase))
            .OrderByDescending(i => i.SkinItemRarity).Skip(isPage ? (number - 1) * page : 0).Take(page).ToList();
        var grid = new Grid { Columns = 9, Gap = 4, Place = new(Anchor.Center) };
        // No layers are drawn, so the cells stand before a plain background.
        scene.Add(new SceneObject("Camera") { Components = { new Camera { Background = new(0x12, 0x16, 0x20), ShowsSky = false, Layers = LayerMask.None } } });
        scene.Add(new Canvas { Children = { grid } });
        scene.Add(new SceneObject("Filler") { Components = { new Filler { Grid = grid, Items = items } } });
    }

    sealed class Filler : Component
    {
        public required Grid Grid { get; init; }
        public required List<SkinInfo> Items { get; init; }

        protected override void OnStart() => Run(async _ =>
        {
            // Keeps the room's first half second out of the measurement.
            await MainThread.Seconds(0.5);
            var watch = Stopwatch.StartNew();
            int frames = Clock.Frame;
            foreach (var item in Items) Grid.Add(item.Cell());
            // With no items this holds at once, and a count of 0 is printed.
            await MainThread.Until(() => Items.TrueForAll(i => ItemPicture.Find(i) != null));
            Console.WriteLine($"{Items.Count} pictures in {watch.ElapsedMilliseconds} ms and {Clock.Frame - frames} frames");
        });
    }
}
