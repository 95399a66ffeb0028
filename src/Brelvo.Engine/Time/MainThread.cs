using System.Collections.Concurrent;

namespace Brelvo.Engine.Time;

/// <summary>Brings awaited flows back to the one thread that runs the game.</summary>
public sealed class MainThread : SynchronizationContext
{
    static MainThread _context = new();
    readonly ConcurrentQueue<(SendOrPostCallback Call, object? State)> _calls = new();

    public override void Post(SendOrPostCallback d, object? state) => _calls.Enqueue((d, state));
    public override void Send(SendOrPostCallback d, object? state) => d(state);

    /// <summary>Continues in the next frame.</summary>
    public static Task NextFrame(CancellationToken life = default) => Until(() => true, life);

    /// <summary>Continues when what is there now has been drawn.</summary>
    public static Task NextPicture(CancellationToken life = default)
    {
        int now = Clock.Pictures;
        return Until(() => Clock.Pictures > now, life);
    }

    public static Task Seconds(double seconds, CancellationToken life = default)
    {
        double end = Clock.Now + seconds;
        return Until(() => Clock.Now >= end, life);
    }

    public static Task RealSeconds(double seconds, CancellationToken life = default)
    {
        double end = Clock.RealNow + seconds;
        return Until(() => Clock.RealNow >= end, life);
    }

    /// <summary>Looks once a frame, from the next frame on.</summary>
    public static Task Until(Func<bool> condition, CancellationToken life = default)
    {
        var done = new TaskCompletionSource();
        SendOrPostCallback look = null!; // one for all frames: a long wait makes no garbage
        look = _ =>
        {
            if (life.IsCancellationRequested) done.TrySetCanceled(life);
            else
                try { if (condition()) done.TrySetResult(); else _context.Post(look, null); }
                catch (Exception error) { done.TrySetException(error); }
        };
        _context.Post(look, null);
        return done.Task;
    }

    /// <summary>From here on, what this thread awaits comes back to the frame loop.</summary>
    internal static void Enter() => SetSynchronizationContext(_context);

    internal static void Frame()
    {
        Enter();
        for (int count = _context._calls.Count; count > 0 && _context._calls.TryDequeue(out var next); count--)
            try { next.Call(next.State); }
            catch (Exception error) { Log.Unhandled("a task", error); }
    }
}
