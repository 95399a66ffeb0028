using Brelvo.Engine.Objects;
using Brelvo.Engine.Time;

namespace Brelvo.Engine.Assets;

/// <summary>A scene on its way. It is built while the old one still runs, and takes over once it is allowed to.</summary>
public sealed class SceneLoad
{
    /// <summary>From here on only the permission is missing.</summary>
    public const float Built = 0.9f;

    readonly CancellationTokenSource _cancel = new();

    public float Progress { get; private set; }
    public bool AllowActivation { get; set; }
    public bool IsDone => Task.IsCompleted;
    /// <summary>Why the scene will never come.</summary>
    public Exception? Error => Task.Exception?.InnerException;
    public Task Task { get; }

    public SceneLoad(string name)
    {
        MainThread.Enter();
        Task = Go(name);
    }

    /// <summary>The scene doesn't come any more.</summary>
    public void Cancel() => _cancel.Cancel();

    async Task Go(string name)
    {
        await MainThread.NextFrame(_cancel.Token);
        if (!AssetCatalogue.All.Scenes.TryGetValue(name, out var build)) throw new KeyNotFoundException($"There is no scene \"{name}\".");
        var scene = await build(_cancel.Token);
        Progress = Built;
        await MainThread.Until(() => AllowActivation, _cancel.Token);
        Scenes.Open(scene);
        Progress = 1;
    }
}
