using Brelvo.Engine.Assets;
using Brelvo.Engine.Drawing;

namespace Brelvo.Engine.Desktop;

/// <summary>Makes shaders ready before they are needed: the first use of one can cost several frames.</summary>
sealed class ReadyShaders(WorldPainter painter)
{
    sealed record Entry(string Vertex, string Fragment, string Switches = "", PlacedBy Drawn = PlacedBy.One, Blend Blend = Blend.Solid);

    readonly Queue<Entry> _waiting = new(DataFile.Read<Entry[]>("shaders/ready.jsonc"));

    /// <summary>One a frame.</summary>
    public void Next()
    {
        if (!_waiting.TryDequeue(out var next)) return;
        painter.Warm(new Material(new(next.Vertex, next.Fragment, next.Switches)) { Blend = next.Blend }, next.Drawn);
    }
}
