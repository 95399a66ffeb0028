using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Game.Gameplay.Rocks;

/// <summary>A rock that drifts across the sky until its flight is over. A knife can shatter it.</summary>
public class ParallaxObject : Component
{
    const float SecondsToGrow = 4;
    /// <summary>Half the breadth of the sky around the black sun that stays free, one metre away.</summary>
    const float FreeSky = .15f;

    static readonly Mesh[] Shapes = [.. Enumerable.Range(3, 4).Select(seed => MeshBuilder.Build(m => RockMesh.Add(m, seed)))];

    float _time, _seconds;
    Vector3 _size, _drift, _axis;
    ParticleLook? _splinters;

    public static SceneObject Build(ParticleLook splinters) => new("Rock")
    {
        Tag = "Parallax",
        Components =
        {
            new MeshRenderer { Mesh = Chance.Pick(Shapes), Material = StageMaterials.DriftingRock },
            new SphereCollider { Radius = .7f },
            new ParallaxObject { _splinters = splinters },
        },
    };

    /// <param name="spin">The axis, as long as the degrees in a second.</param>
    /// <param name="isUnderWay">The flight began some time ago.</param>
    public void Fly(Vector3 from, Vector3 drift, Vector3 spin, Vector3 size, float seconds, bool isUnderWay)
    {
        (_drift, _axis, _size, _seconds) = (drift, spin, size, seconds);
        _time = isUnderWay ? Chance.Range(SecondsToGrow, seconds * .8f) : 0;
        Object.Position = from;
        Object.LocalRotation = Quaternion.CreateFromYawPitchRoll(Chance.Range(0, MathF.Tau), Chance.Range(0, MathF.Tau), Chance.Range(0, MathF.Tau));
        Object.ActiveSelf = true;
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        _time += Clock.Delta;
        if (_time >= _seconds) { Object.ActiveSelf = false; return; }
        Object.LocalPosition += _drift * Clock.Delta;
        GlideAroundSun();
        Object.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.Normalize(_axis), _axis.Length() * Clock.Delta * MathF.PI / 180);
        Object.LocalScale = _size * Ease.InOutSine.Evaluate(MathF.Min(_time, _seconds - _time), SecondsToGrow);
    }

    /// <summary>Nothing drifts before the player's compass.</summary>
    void GlideAroundSun()
    {
        if (Camera.Main is not { } camera) return;
        var way = Object.Position - camera.View.Eye;
        float ahead = Vector3.Dot(way, StageSky.Direction);
        var beside = way - StageSky.Direction * ahead;
        float free = ahead * FreeSky + _size.Length(), off = beside.Length();
        if (ahead > 0 && off < free && off > .01f) Object.Position += beside * (free / off - 1);
    }

    public void DestroyParallaxObject(bool playSound)
    {
        Object.ActiveSelf = false;
        Object.Parent!.Add(new SceneObject("Splinters")
        {
            LocalPosition = Object.LocalPosition,
            Components = { new Particles { Look = _splinters!, DestroysItself = true } },
        });
        if (playSound) Sounds.Play("Hit parallax");
    }
}
