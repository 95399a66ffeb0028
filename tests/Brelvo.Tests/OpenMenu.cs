using Brelvo.Engine.UI.Windows;
using Brelvo.Game.Level;

namespace Brelvo.Tests;

/// <summary>Base of the tests that use the real menu, as a player does: with keys, and by what stands on the screen.</summary>
public abstract class OpenMenu : Fresh
{
    protected static LevelsHandler Levels => LevelsHandler.Instance!;
    protected static WindowManager Pages => Canvases.All.SelectMany(c => c.Children).OfType<WindowManager>().Single();

    protected OpenMenu() => Prepare();

    /// <summary>What lives as long as the program.</summary>
    protected static void Prepare()
    {
        foreach (var manager in (Component[])[new LocalizationManager(), new LevelsHandler(), new SceneLoader { IsLoadingScene = false }])
            Scenes.Lasting.Add(new SceneObject { Components = { manager } });
        SceneLoader.Instance!.IsLoadingScene = false;
    }

    /// <summary>The menu, for a player who has completed so many surf levels.</summary>
    protected static void Open(int completed = 0, Action? progress = null)
    {
        SaveManager.OnBeforeDatabaseLoaded.Add(() =>
        {
            SaveManager.TUTORIALS_COMPLETED.Add("goals"); // he has seen the menu before
            SaveManager.COMPLETED_LEVELS.AddRange(Levels.AllLevelsInfo.Take(completed).Select(l => l.LevelNumber));
            progress?.Invoke();
        });
        Scenes.Open(AssetCatalogue.All.Scenes[SceneNames.Menu](default).Result);
        Frames(10);
    }

    protected static IEnumerable<Widget> Seen(Widget? from = null) =>
        from == null ? Canvases.All.SelectMany(c => Seen(c)) : from.Children.OfType<Widget>().Where(w => w.ActiveSelf).SelectMany(w => Seen(w).Prepend(w));

    protected static string[] Texts(Widget from) => [.. Seen(from).OfType<Label>().Select(l => l.Text)];
    protected static Button ButtonOf(string text) => Seen().OfType<Button>().First(b => Texts(b).Contains(text));
}
