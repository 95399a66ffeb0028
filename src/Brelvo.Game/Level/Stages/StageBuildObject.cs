using Brelvo.Game.Level.Stages.Records;

namespace Brelvo.Game.Level.Stages;

/// <summary>A piece of a stage. It is kept as a record and rebuilt from that when the stage is played.</summary>
public abstract class StageBuildObject : Component
{
    MeshRenderer? _renderer;
    bool _initialized;

    /// <summary>The piece's kind: its record is rebuilt from the template with the same one.</summary>
    public int Id { get; set; }
    public bool IsTransparent { get; set; }

    /// <summary>What shows the piece: its own renderer, or the one skin that the pieces of a ramp have in common.</summary>
    public MeshRenderer? Renderer => _renderer ??= Object.FindAbove<MeshRenderer>();

    /// <summary>Records of the pieces that hung below this one.</summary>
    public List<CachedChildrenGameObject> ChildrenCached { get; private set; } = [];
    public bool ContainsChildren => Object.Children.Count > 0;

    /// <summary>Takes its place from the record, once.</summary>
    public virtual void Initialize(CachedGameObjectValues values)
    {
        if (_initialized) return;
        _initialized = true;
        Object.LocalScale = values.CachedScale;
        Object.LocalPosition = values.CachedPosition;
        Object.LocalRotation = values.CachedRotation;
        if (Renderer != null) Renderer.Material = values.CachedMaterial;
        IsTransparent = values.CachedMaterial?.Queue >= Material.Transparent;
        Id = values.ID;
    }

    /// <summary>Turns the pieces below into records. A piece within one of them is lost with it.</summary>
    public void CacheChildren()
    {
        if (!ContainsChildren) return;
        ChildrenCached = [];
        foreach (var piece in Object.All<StageBuildObject>().ToArray())
        {
            if (piece == this || piece.Object.IsDestroyed) continue;
            ChildrenCached.Add(new(piece, piece.Object.Parent!));
            piece.Object.DestroyNow();
        }
    }
}

/// <summary>A deadly piece.</summary>
public class ObstacleBuild : StageBuildObject;

/// <summary>A piece that is solid and nothing more, or carries whoever runs along it.</summary>
public class StageWallBuild : StageBuildObject;
