/*
 * Shows the game's real menu over sample save data and opens its screens by name. Build adds the
 * lasting services, hooks the samples onto the loading of the save, moves the menu scene's
 * children into the room and, once the menu reports that it has loaded, adds a Tour. The tour
 * splits Choice at '/' and reads the first word as a screen name, "all" or "walk". It looks names
 * up in the table of Screens, whose values are actions that open them. A single screen stays open,
 * while "all" saves pictures, "walk" prints what the arrow keys can't reach, and both then quit.
 */
using Brelvo.Engine.UI.Windows;
using Brelvo.Game.Level;
using Brelvo.Game.Menu;
using Brelvo.Game.MiniGames.Clicker;
using Brelvo.Game.Services;
using Brelvo.Game.World;

namespace Brelvo.Rooms.Interface.Windows;

/// <summary>
/// The real menu with all its windows, filled with sample data: walk through them, or let it take their pictures.
/// </summary>
public sealed class ScreensRoom : Room
{
    public override string About =>
        "the menu with its pages and windows: screens:knives opens one, /ru in Russian, /keys with the focus shown; "
        + "screens:all/out:here takes a picture of each into out/here, screens:walk tells what the keyboard can't reach";
    /// <summary>
    /// A whole tour ends itself by quitting, so 600 is only an upper limit for it.
    /// </summary>
    public override float Seconds => Choice.StartsWith("all") || Choice.StartsWith("walk") ? 600 : 6;

    public override void Build(Scene scene)
    {
        foreach (var lasting in (Component[])
        [
            new LocalizationManager(),
            new LevelsHandler(),
            new GlobalShaderValues(),
            new SceneLoader(),
            new Purchaser(),
            new RemoteConfigController(),
            new ClickerIdleIncomeBackground(),
        ])
            Scenes.Lasting.Add(new SceneObject { Components = { lasting } });
        SceneLoader.Instance!.IsLoadingScene = false;
        // These handlers must be registered before the save database loads, so they come ahead of
        // the menu scene that is created below.
        SaveManager.OnBeforeDatabaseLoaded.Add(MenuRoom.Progress);
        SaveManager.OnBeforeDatabaseLoaded.Add(Samples.Own);
        if (Choice.Contains("/ru")) SaveManager.OnBeforeDatabaseLoaded.Add(() => SaveSettingsValues.CURRENT_LANGUAGE_ID = LocalizationManager.Russian);
        var menu = AssetCatalogue.All.Scenes[SceneNames.Menu](default).Result;
        foreach (var child in menu.Children.ToArray()) scene.Add(child);
        // The menu may hold several canvases; the right one has a WindowManager among its direct
        // children, and First throws if there is none.
        var canvas = scene.Children.OfType<Canvas>().First(c => c.Children.OfType<WindowManager>().Any());
        var pages = canvas.Children.OfType<WindowManager>().First();
        var screens = new Screens(canvas, pages);
        MenuEventsManager.OnMenuLoaded.Add(() => scene.Add(new SceneObject { Components = { new Tour(screens, Choice.Split('/')) } }));
    }

    sealed class Tour(Screens screens, string[] words) : Component
    {
        protected override void OnStart() => Run(async _ =>
        {
            screens.Build();
            await MainThread.NextFrame();
            bool walks = words[0] == "walk", all = walks || words[0] == "all";
            if (all && Scenes.Find<MenuLevel>() is { } rest) rest.Enabled = false; // nobody touches a key, and yet no run comes over the pages
            // The first two words are skipped, then the first one that isn't "ru" is a list:
            // "all/out:here/ru/home,races" gives home and races, "all/out:here" gives the whole
            // table. A walk skips its second word too, so "walk/home" still visits everything.
            string[] wanted = !all ? [words[0]] : words.Skip(2).FirstOrDefault(word => word != "ru")?.Split(',') ?? [.. screens.All.Keys];
            foreach (string name in wanted)
            {
                if (!screens.All.TryGetValue(name, out var open))
                {
                    Console.WriteLine($"There is no screen {name}. Screens: {string.Join(", ", screens.All.Keys)}");
                    Application.Quit();
                    return;
                }
                screens.Close();
                // A screen that throws is printed and passed over, so one broken window doesn't
                // end the tour.
                try { open(); } catch (Exception error) { Console.WriteLine($"{name}: {error}"); continue; }
                if (!all) { if (words.Contains("keys")) Focus.Set(Focus.Current ?? Canvases.Controls(Canvases.Front()!).FirstOrDefault()); return; }
                if (walks)
                {
                    await MainThread.RealSeconds(.4f);
                    Console.WriteLine($"{name}: {string.Join(", ", Unreached().Select(c => $"{c.GetType().Name} {(c as Button)?.Label?.Text}{c.Name}"))}");
                    continue;
                }
                await MainThread.RealSeconds(screens.Slow.Contains(name) ? 5 : 1.3f);
                double end = Clock.RealNow + 30;
                // Waits until nothing is being painted and the pictures are there, but gives up
                // after 30 real seconds so that a missing picture can't stall the tour.
                await MainThread.Until(() => !Texture.AreBeingPainted && screens.HasPictures || Clock.RealNow > end);
                if (name.StartsWith("pattern")) await MainThread.RealSeconds(1.5f);
                // '/' already separates the words of Choice, so ':' stands for it in the folder:
                // "out:here" becomes out/here. A tour of pictures therefore needs this second
                // word.
                Screen.SavePicture(Path.Combine(words[1].Replace(':', '/'), name + ".png"));
                await MainThread.NextFrame();
                await MainThread.NextFrame();
            }
            if (all) Application.Quit();
        });

        /// <summary>Goes wherever the arrow keys lead from where the focus begins.</summary>
        static List<Control> Unreached()
        {
            var front = Canvases.Front()!;
            var begin = (front as IFocusHolder)?.FirstFocus is { IsUsable: true } first ? first : Canvases.Controls(front).FirstOrDefault();
            if (begin == null) return []; // an advert can't be left at once
            Focus.Set(begin);
            // A breadth-first search: a control enters the queue only when it is first seen, so
            // the loop ends even where the focus runs in circles.
            var open = new Queue<Control>([begin]);
            var seen = open.ToHashSet();
            while (open.TryDequeue(out var from))
                foreach (var way in (Vector2[])[Vector2.UnitY, -Vector2.UnitY, Vector2.UnitX, -Vector2.UnitX])
                {
                    if (from is Choice && way.X != 0 || !from.IsUsable) continue;
                    // The move before this one may have shifted the focus, so it is put back
                    // before each direction is tried.
                    Focus.Set(from);
                    Focus.Move(way);
                    if (Focus.Current is { } next && seen.Add(next)) open.Enqueue(next);
                }
            return [.. Canvases.Controls(front).Where(c => !seen.Contains(c))];
        }
    }
}
