namespace Brelvo.Engine.Time;

/// <summary>The game's time, and the world's.</summary>
public static class Clock
{
    /// <summary>The length of a physics step.</summary>
    public const float FixedStep = 0.02f;

    /// <summary>How fast game time runs: 0 stands still, 1 is normal.</summary>
    public static float Scale { get; set; } = 1;

    /// <summary>Seconds since the last frame in game time; the step's length inside a fixed step.</summary>
    public static float Delta { get; internal set; }
    /// <summary>Seconds since the last frame, whatever the scale.</summary>
    public static float RealDelta { get; internal set; }
    /// <summary>Game time since the start.</summary>
    public static double Now { get; internal set; }
    /// <summary>Time since the start, whatever the scale.</summary>
    public static double RealNow { get; internal set; }
    public static int Frame { get; internal set; }
    /// <summary>So many frames were drawn: the window may leave some out. Without a window each counts.</summary>
    public static int Pictures { get; internal set; }
    /// <summary>The number of the physics step that runs, or ran last.</summary>
    public static int Step { get; internal set; }
    public static bool InStep { get; internal set; }

    /// <summary>Where the drawn moment lies between the last two physics steps, 0 to 1.</summary>
    public static float BetweenSteps { get; internal set; }

    /// <summary>The world's clock; tests set another.</summary>
    public static TimeProvider World { get; set; } = TimeProvider.System;
    public static DateTime Utc => World.GetUtcNow().UtcDateTime;
    public static DateTime Local => World.GetLocalNow().DateTime;
}
