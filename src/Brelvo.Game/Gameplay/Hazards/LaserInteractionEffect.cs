namespace Brelvo.Game.Gameplay.Hazards;

/// <summary>A deadly beam along its object's forward axis, as far as the first thing that it meets.</summary>
public sealed class LaserInteractionEffect : Component
{
    /// <summary>So far ahead of the muzzle the beam looks for what it meets.</summary>
    const float Start = .02f;

    public float MaxLength { get; init; } = 50;
    /// <summary>Added to the collider's length.</summary>
    public float LaserColliderZOffset { get; init; } = .4f;
    public LayerMask RaycastMask { get; init; }
    public required Beam Laser { get; init; }
    public required BoxCollider HitCollider { get; init; }

    /// <summary>Shown where the beam hits, so far off the surface.</summary>
    public SceneObject? HitEffect { get; init; }
    public float HitOffset { get; init; }

    protected override void OnUpdate()
    {
        var ahead = Object.Forward;
        bool hits = Space.Ray(Object.Position + ahead * Start, ahead, MaxLength, out var hit, RaycastMask);
        float length = hits ? hit.Distance + Start : MaxLength;
        if (length != Laser.To.Z) Stretch(length);

        HitEffect?.SetActive(hits);
        if (hits) HitEffect?.Position = hit.Point + hit.Normal * HitOffset;
    }

    void Stretch(float length)
    {
        Laser.To = new(0, 0, length);
        float deadly = length + LaserColliderZOffset;
        HitCollider.Size = HitCollider.Size with { Z = deadly };
        HitCollider.Center = HitCollider.Center with { Z = deadly / 2 };
    }
}
