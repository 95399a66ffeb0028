/*
 * Copies a money case's type, mode and local pose as the record is constructed, because Stage.Bake
 * destroys the case right afterwards; only the parent is kept as a reference for the rebuilding.
 */
using Brelvo.Game.Gameplay.MoneyCases;
using Brelvo.Game.World;

namespace Brelvo.Game.Level.Stages.Records;

/// <summary>A money case, and the mode in which it stands there.</summary>
public sealed class CachedMoneyCase(MoneyCase moneyCase, SceneObject parent)
{
    public MoneyCaseType CaseType { get; set; } = moneyCase.GetMoneyCaseType();
    public MoneyCaseLevelMode CaseMode { get; set; } = moneyCase.GetMoneyCaseLevelMode();
    public Vector3 CachedPosition { get; set; } = moneyCase.Object.LocalPosition;
    public Quaternion CachedRotation { get; set; } = moneyCase.Object.LocalRotation;
    public SceneObject? Parent { get; set; } = parent;
}
