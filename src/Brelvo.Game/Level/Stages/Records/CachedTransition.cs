using Brelvo.Game.World;

namespace Brelvo.Game.Level.Stages.Records;

/// <summary>A gate to the next stage.</summary>
public sealed class CachedTransition(TransitionEffects gate, SceneObject parent)
{
    static readonly Vector3 UsualScale = new(5);
    Vector3 _scale = gate.Object.LocalScale;

    public LevelColors CachedColor { get; } = gate.NextLevelColor;
    public Vector3 CachedPosition { get; set; } = gate.Object.LocalPosition;
    public Quaternion CachedRotation { get; set; } = gate.Object.LocalRotation;
    /// <summary>A gate without a size gets the usual one.</summary>
    public Vector3 CachedScale { get => _scale.IsAt(default) ? UsualScale : _scale; set => _scale = value; }
    public SceneObject CachedParent { get; } = parent;
}
