using Brelvo.Engine.Objects;
using Brelvo.Engine.Time;

namespace Brelvo.Engine.Assets;

/// <summary>
/// One object that is built from a template, from the request to its end. Releasing it destroys the object, or keeps it
/// from ever coming.
/// </summary>
public sealed class AssetInstance
{
    readonly CancellationTokenSource _cancel = new();
    SceneObject? _object;

    /// <summary>The template's address.</summary>
    public string Address { get; }
    public Task<SceneObject> Task { get; }
    public bool IsReleased { get; private set; }
    public SceneObject? Object => IsReleased ? null : _object.OrNone();

    /// <summary>Without a parent it hangs in the running scene.</summary>
    public AssetInstance(string address, SceneObject? parent)
    {
        Address = address;
        MainThread.Enter();
        Task = Build(parent);
    }

    public void Release()
    {
        if (IsReleased) return;
        IsReleased = true;
        _cancel.Cancel();
        _object?.Destroy();
    }

    async Task<SceneObject> Build(SceneObject? parent)
    {
        await MainThread.NextFrame(_cancel.Token);
        if (parent is { IsDestroyed: true }) throw new OperationCanceledException($"{parent} is gone.");
        var build = AssetCatalogue.All.Find<SceneObject>(Address) ?? throw new KeyNotFoundException($"There is no template \"{Address}\".");
        return _object = (parent ?? Scenes.Current).Add(build());
    }
}
