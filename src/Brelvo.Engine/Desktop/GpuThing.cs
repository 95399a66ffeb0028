using System.Collections.Concurrent;

namespace Brelvo.Engine.Desktop;

/// <summary>
/// What the graphics card holds for an object of ours. When nobody holds the object any more, the card's memory is given back
/// by the thread that may speak to the card.
/// </summary>
abstract class GpuThing
{
    static readonly ConcurrentQueue<GpuThing> Forgotten = new();

    ~GpuThing() => Forgotten.Enqueue(this);

    public static void FreeForgotten()
    {
        while (Forgotten.TryDequeue(out var thing)) thing.Free();
    }

    /// <summary>For what is replaced: gives the memory back at once.</summary>
    public void FreeNow()
    {
        GC.SuppressFinalize(this);
        Free();
    }

    protected abstract void Free();
}
