/*
 * Plays the whole game from its start with random keys and clicks, and fails at the first logged
 * error. After up to 300 inputs it presses Escape until the exit window shows; having started a
 * level or quit counts as a way out too. Each input is noted in done, so a failure names the path
 * that led to it.
 */
using Brelvo.Game.Level.Design;
using Brelvo.Game.Menu;
using Brelvo.Game.Menu.Pages;
using Brelvo.Game.Menu.Windows;
using Brelvo.Game.Setup;

namespace Brelvo.Tests;

/// <summary>A player who presses and clicks whatever he finds in the menu.</summary>
public class MenuInAnyOrderTests : Fresh
{
    /// <summary>
    /// Enter stands here twice and so comes up in 2 of 20 draws.
    /// </summary>
    static readonly Key[] Keys =
    [
        Key.Up, Key.Down, Key.Left, Key.Right, Key.Enter, Key.Enter, Key.Escape, Key.Q, Key.E, Key.Z, Key.C, Key.X, Key.V, Key.R, Key.Space,
        Key.PadSouth, Key.PadEast, Key.PadLeftShoulder, Key.PadRightTrigger, Key.PadStart,
    ];

    /// <summary>He has started a level or ended the game.</summary>
    static bool HasLeft => MenuController.InstanceOrNone == null || SceneLoader.Instance!.IsLoadingScene || Application.IsQuitting;

    [Theory]
    [InlineData(1, 8)]
    [InlineData(2, 15)]
    [InlineData(3, 15)]
    [InlineData(4, 25)]
    public void Nothing_fails_and_back_leads_out_in_the_end(int seed, int levels)
    {
        // The progress has to be in place before the menu reads it, hence the hook ahead of the
        // database.
        SaveManager.OnBeforeDatabaseLoaded.Add(() =>
        {
            SaveManager.COMPLETED_LEVELS.AddRange(LevelCatalogue.All.Levels.Take(levels).Select(l => l.LevelNumber));
            (SaveManager.CURRENCY_LONG, SaveMultiplayerValues.LIKES) = (1_000_000, 500);
            foreach (int one in new[] { 1, 2, 3 }) SaveManager.SAVED_CASES_DICTIONARY[one] = 6;
        });
        GameProgram.Start(null);
        Until(() => MenuController.InstanceOrNone is { IsLoaded: true } && !SceneLoader.Instance!.IsLoadingScene);

        // A fixed seed draws the same numbers in each run, so a failure can be repeated.
        var dice = new Random(seed);
        string done = "";
        for (int i = 0; i < 300 && !HasLeft; i++)
        {
            if (Canvases.Front() is HomePage or LevelsPage) Use(Key.E); // from there he would soon be gone
            // One turn in three tries a click; without a control in front it falls back to a key.
            var controls = dice.Next(3) == 0 && Canvases.Front() is { } front ? Canvases.Controls(front).ToArray() : [];
            if (controls.Length > 0) Click(controls[dice.Next(controls.Length)]); else Use(Keys[dice.Next(Keys.Length)]);
            // Mostly one frame passes, but one time in four 0 to 59, so inputs also meet
            // half-finished animations.
            Frames(dice.Next(4) == 0 ? dice.Next(60) : 1);
            if (Errors.Count > 0) Assert.Fail($"{Errors[0]}\nafter{done}");
        }
        for (int i = 0; i < 20 && !HasLeft; i++)
        {
            if (MenuWindowsLoader.Load<ExitWindowView>().IsActivated()) return;
            Use(Key.Escape);
            Seconds(1);
        }
        if (!HasLeft) Assert.Fail($"No way out of {Canvases.Front()} after{done}");

        void Use(Key key)
        {
            done += $" {key}";
            Press(key);
        }

        void Click(Control control)
        {
            done += $" {control}";
            Pointer.Press(control.PixelBox.Center);
            Pointer.Release();
        }
    }
}
