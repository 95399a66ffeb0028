using System.Diagnostics;
using System.Runtime.InteropServices;
using Brelvo.Engine.Drawing;
using Brelvo.Engine.Input;
using Brelvo.Engine.Objects;
using Brelvo.Engine.Storage;
using Brelvo.Engine.Time;
using Raylib_cs;

namespace Brelvo.Engine.Desktop;

/// <summary>The game's window. It runs the frames until the window or the game closes.</summary>
public static class GameWindow
{
    /// <summary>Right after the system told what keys, mouse and gamepads did. A frame follows.</summary>
    public static readonly GameEvent Polled = new();

    /// <summary>The first picture stands: what has woken, before the first frame lets it start.</summary>
    public static readonly GameEvent Shown = new();

    /// <summary>When set, every frame counts as this many seconds, however long it takes: pictures then come out the same each time.</summary>
    public static float? FrameSeconds { get; set; }
    /// <summary>Nothing is put off to a later frame then, either.</summary>
    internal static bool IsPatient => FrameSeconds != null;

    /// <summary>For games that play by themselves, several at once: none waits until somebody looks at it.</summary>
    public static bool HasAlwaysFocus { get; set; }
    /// <summary>Only each so manieth frame is drawn then. The others are quick, so many games run well on one computer without a graphics card.</summary>
    public static int DrawsEvery { get; set; } = 1;
    const double UndrawnFrame = 1 / 60d;

    static volatile bool _isAskedToEnd;

    public static void Run(string title, int width, int height, Action start)
    {
        LinuxMemory.GiveBackLargeBlocks();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint);
        using (new LinuxDisplay()) Raylib.InitWindow(width, height, title);
        if (!Raylib.IsWindowReady()) throw new PlatformNotSupportedException("No window could be opened: the display knows no OpenGL 3.3.");
        WearIcon();
        Raylib.SetExitKey(KeyboardKey.Null);
        Polled.Add(RealInput.Read);
        Log.Info($"Drawn by {GraphicsCard.Name}.");
        Computer.RefreshRate = Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor());
        // A logout, Ctrl+C and whoever ends programs: the game closes as by its window, and the second time at once.
        PosixSignal[] ends = [PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP];
        var listening = Array.ConvertAll(
            ends,
            signal => PosixSignalRegistration.Create(signal, asked => (asked.Cancel, _isAskedToEnd) = (!_isAskedToEnd, true)));
        try
        {
            ReadSize();
            start();
            Loop();
        }
        finally
        {
            Application.Quit();
            SafeFile.Finish();
            AudioDevice.Close();
            Raylib.CloseWindow();
            foreach (var signal in listening) signal.Dispose();
        }
    }

    static void WearIcon()
    {
        var icon = Raylib.LoadImage(DesktopIcon.Picture);
        Raylib.SetWindowIcon(icon);
        Raylib.UnloadImage(icon);
    }

    /// <summary>What nobody holds any more goes back to the system. The game stands still meanwhile: for moments in which nothing moves.</summary>
    public static void GiveBackMemory()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        GC.WaitForPendingFinalizers();
        GpuThing.FreeForgotten();
        LinuxMemory.GiveBackRest();
    }

    static void Loop()
    {
        var (world, flat) = (new WorldPainter(), new UiPainter());
        flat.Renew();
        Draw();
        AudioDevice.Open();
        Clipboard.Shared = (() => Raylib.GetClipboardText_() ?? "", Raylib.SetClipboardText);
        Shown.Raise();
        long last = Stopwatch.GetTimestamp();
        int limit = 0;
        bool isWhole = false;
        while (!Application.IsQuitting)
        {
            if (Raylib.WindowShouldClose() || _isAskedToEnd) { Application.Quit(); break; }
            if (limit != Application.FrameLimit) Raylib.SetTargetFPS(Pace(limit = Application.FrameLimit));
            ReadSize();
            Application.SetFocus(HasAlwaysFocus || Raylib.IsWindowFocused());
            Application.SetPaused(Raylib.IsWindowMinimized());
            if (Raylib.IsKeyPressed(KeyboardKey.F11)) Screen.IsWhole = !Screen.IsWhole;
            if (isWhole != Screen.IsWhole) Raylib.ToggleBorderlessWindowed();
            isWhole = Screen.IsWhole;
            Polled.Raise();

            long now = Stopwatch.GetTimestamp();
            FrameLoop.Run(FrameSeconds ?? (float)Stopwatch.GetElapsedTime(last, now).TotalSeconds);
            last = now;

            bool isDrawn = (Clock.Frame % DrawsEvery == 0 || Screen.Wanted.Count > 0) && HasNews();
            if (isDrawn) Draw(); else Pass();
            FrameLoop.End(isDrawn);
            FrameTimes.Add();
        }

        // A menu mostly stands still: then nothing is drawn, which spares the battery. Who measures gets every picture.
        bool HasNews() => flat.Renew() | !world.StandsStill | Screen.Wanted.Count > 0 | IsPatient | Application.FrameLimit == 0;

        void Draw()
        {
            Raylib.BeginDrawing();
            GpuThing.FreeForgotten();
            world.Paint();
            flat.Paint();
            SavePictures();
            Raylib.EndDrawing(); // shows the picture, then asks the system for input
        }

        void Pass()
        {
            Raylib.PollInputEvents();
            if (UndrawnFrame - Stopwatch.GetElapsedTime(last).TotalSeconds is > 0 and var rest) Thread.Sleep(TimeSpan.FromSeconds(rest));
        }
    }

    // The display holds up each picture by itself. Waiting for the same time as well would add up the rounding, frame by frame,
    // until a picture comes too late.
    static int Pace(int limit) => limit < (int)Computer.RefreshRate ? limit : limit + limit / 10;

    static void ReadSize()
    {
        if (Raylib.IsWindowMinimized()) return;
        (Screen.Width, Screen.Height) = (Math.Max(Raylib.GetRenderWidth(), 1), Math.Max(Raylib.GetRenderHeight(), 1));
    }

    static void SavePictures()
    {
        if (Screen.Wanted.Count == 0) return;
        Rlgl.DrawRenderBatchActive();
        var image = Raylib.LoadImageFromScreen();
        foreach (string file in Screen.Wanted.Select(Path.GetFullPath))
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            if (!Raylib.ExportImage(image, file)) Log.Error($"The picture {file} could not be written.");
        }
        if (IsBlank(image)) Log.Warning($"The picture {Screen.Wanted[0]} is blank.");
        Raylib.UnloadImage(image);
        Screen.Wanted.Clear();
    }

    static bool IsBlank(Image image)
    {
        int least = 255, most = 0;
        for (int y = 0; y < image.Height; y += 8)
            for (int x = 0; x < image.Width; x += 8)
            {
                int green = Raylib.GetImageColor(image, x, y).G;
                (least, most) = (Math.Min(least, green), Math.Max(most, green));
            }
        return most - least < 12;
    }
}
