using Brelvo.Game.Level.Stages;
using Brelvo.Game.Level.Stages.Records;
using Brelvo.Game.World;

namespace Brelvo.Game.Gameplay.Platforms;

/// <summary>A platform that throws the player, with the force of its kind or with one of its own.</summary>
public class CustomForceValuePlatform : Platform
{
    const float SameForce = .01f;

    float _customForce;

    public float DefaultForce { get; init; }
    public bool IsDefaultForce { get; private set; } = true;
    public float GetForce => IsDefaultForce ? DefaultForce : _customForce;

    public void SetForce(float force)
    {
        _customForce = force;
        IsDefaultForce = MathF.Abs(DefaultForce - force) <= SameForce;
    }

    public virtual void Initialize(LevelColors levelColor, CachedCustomForceValuePlatform record) => SetForce(record.CustomForce);
}
