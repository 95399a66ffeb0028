using Brelvo.Game.Gameplay.Platforms;
using Brelvo.Game.World;

namespace Brelvo.Game.Level.Stages.Records;

/// <summary>Where a piece stands, relative to the node it is rebuilt under, and how it looks.</summary>
public sealed class CachedGameObjectValues
{
    public int ID { get; }
    public Vector3 CachedPosition { get; set; }
    public Vector3 CachedScale { get; set; }
    public Quaternion CachedRotation { get; set; }
    public SceneObject? Parent { get; set; }
    public Material? CachedMaterial { get; set; }
    public LevelColors LevelColor { get; private set; }
    public bool IsTransparent { get; set; }

    public CachedGameObjectValues(StageBuildObject piece, SceneObject parent)
    {
        ID = piece.Id;
        (CachedPosition, CachedScale, CachedRotation) = (piece.Object.LocalPosition, piece.Object.LocalScale, piece.Object.LocalRotation);
        CachedMaterial = piece.Renderer?.Material;
        UpdateColorCache();
        (Parent, IsTransparent) = (parent, piece.IsTransparent);
    }

    /// <summary>A material without a colour of its own counts as white.</summary>
    public void UpdateColorCache() => LevelColor = (LevelColors)(int)(CachedMaterial?.GetNumber("_ColorID") ?? 0);

    /// <summary>The same piece in the same place; its colour doesn't matter.</summary>
    public bool IsEquals(CachedGameObjectValues other) =>
        ID == other.ID && CachedPosition.IsAt(other.CachedPosition) && CachedScale.IsAt(other.CachedScale)
        && Quaternion.Dot(CachedRotation, other.CachedRotation) > .999999f
        && Parent == other.Parent && CachedMaterial == other.CachedMaterial && IsTransparent == other.IsTransparent;
}

/// <summary>A piece that hangs below another one.</summary>
public sealed class CachedChildrenGameObject(StageBuildObject piece, SceneObject parent)
{
    public CachedGameObjectValues Values { get; } = new(piece, parent);
}

/// <summary>A piece of a stage with the pieces below it.</summary>
public class CachedGameObject
{
    public CachedGameObjectValues Values { get; }
    public List<CachedChildrenGameObject> ChildrenGameObjects { get; }

    public CachedGameObject(StageBuildObject piece, SceneObject parent)
    {
        Values = new(piece, parent);
        ChildrenGameObjects = [.. piece.ChildrenCached];
        RemoveEqualsValues();
    }

    /// <summary>Of equal pieces below it the first one stays.</summary>
    public void RemoveEqualsValues()
    {
        for (int i = 0; i < ChildrenGameObjects.Count; i++)
        {
            var kept = ChildrenGameObjects[i].Values;
            for (int j = ChildrenGameObjects.Count - 1; j > i; j--)
                if (kept.IsEquals(ChildrenGameObjects[j].Values)) ChildrenGameObjects.RemoveAt(j);
        }
    }
}

/// <summary>A pad that throws with a force of its own.</summary>
public sealed class CachedCustomForceValuePlatform(CustomForceValuePlatform pad, SceneObject parent) : CachedGameObject(pad, parent)
{
    public bool IsDefaultForce { get; } = pad.IsDefaultForce;
    public float CustomForce { get; } = pad.GetForce;
}

static class RecordPlaces
{
    /// <summary>The same place, but for the last rounding.</summary>
    public static bool IsAt(this Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b) < 9.9999994e-11f;
}
