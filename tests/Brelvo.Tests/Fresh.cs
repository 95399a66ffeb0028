using System.Diagnostics;
using System.Runtime.CompilerServices;
using Brelvo.Network;

[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace Brelvo.Tests;

/// <summary>Base of the tests that run the game: each begins as a freshly started program, without a window.</summary>
public abstract class Fresh
{
    /// <summary>What was logged as an error since the test began.</summary>
    protected readonly List<string> Errors = [];

    /// <summary>A mistake in a data file. Every test tells it: thrown before there are tests, nobody would read it.</summary>
    static string? _slip;

    /// <summary>Before anything else, whichever test comes first.</summary>
    [ModuleInitializer]
    internal static void RememberFirstValues()
    {
        Regions.LocalPort = 20_000 + Environment.ProcessId % 10_000;
        try
        {
            FreshStart.Remember(typeof(FreshStart).Assembly);
            FreshStart.Remember(typeof(Game.Core.Layers).Assembly);
        }
        catch (TypeInitializationException error)
        {
            Exception cause = error;
            while (cause is TypeInitializationException { InnerException: { } inner }) cause = inner;
            _slip = cause.Message;
        }
    }

    protected Fresh()
    {
        Assert.True(_slip == null, _slip);
        BeginAnew();
    }

    /// <summary>As if the program were started once more.</summary>
    protected void BeginAnew()
    {
        FreshStart.Begin();
        Chance.Seed(1); // what fails once fails again
        DebugParameters.Build = DebugParameters.Build with { Connection = true }; // whatever this computer's network does
        Log.Written += (level, text) => { if (level == LogLevel.Error) Errors.Add(text); };
    }

    protected static void Frames(int count, float seconds = 1 / 60f)
    {
        for (int i = 0; i < count; i++) { FrameLoop.Run(seconds); FrameLoop.End(); }
    }

    protected static void Seconds(float seconds) => Frames((int)MathF.Ceiling(seconds * 60));

    /// <summary>One key after the other.</summary>
    protected static void Press(params Key[] keys)
    {
        foreach (var key in keys)
        {
            Devices.Press(key);
            Frames(1);
            Devices.Release(key);
            Frames(1);
        }
    }

    /// <summary>Fails with every line that is there.</summary>
    protected static void Nothing(IEnumerable<string> found)
    {
        string all = string.Join("\n", found);
        Assert.True(all == "", all);
    }

    /// <summary>Bytes of garbage that this makes each time. Now and then the runtime allocates for itself, so the least of five tries counts.</summary>
    protected static long Garbage(Action work) => Enumerable.Range(0, 5).Min(_ =>
    {
        long before = GC.GetAllocatedBytesForCurrentThread();
        work();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    });

    /// <summary>The object itself and all that hangs below it.</summary>
    protected static IEnumerable<SceneObject> Below(SceneObject from) => from.Children.SelectMany(Below).Prepend(from);

    /// <summary>Lets frames pass until something happened that also takes real time, such as reading files in the background.</summary>
    protected static void Until(Func<bool> happened, float seconds = 1 / 60f)
    {
        var clock = Stopwatch.StartNew(); // a line or a server takes its time however quick the frames are
        for (int i = 0; !happened() && (i < 5000 || clock.Elapsed.TotalSeconds < 20); i++) { Thread.Sleep(1); Frames(1, seconds); }
        Assert.True(happened());
    }

    /// <summary>Sets the world's clock, in UTC. It stands still there.</summary>
    protected static void Now(DateTime utc) => Clock.World = new StandingClock(utc);

    sealed class StandingClock(DateTime utc) : TimeProvider { public override DateTimeOffset GetUtcNow() => new(utc, TimeSpan.Zero); }

    /// <summary>Hangs an object into the running scene.</summary>
    protected static T Live<T>(T component, string name = "") where T : Component
    {
        Scenes.Current.Add(new SceneObject(name) { Components = { component } });
        return component;
    }
}
