using Brelvo.Game.Player;
using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Game.Gameplay.Zones;

/// <summary>One ring of a timed run. It shows how much time is left.</summary>
public sealed class TemporaryZone : Component, IZone
{
    static readonly Paint Light = Paint.Object(new(0x8C, 0xFF, 0xC0), .5f, 0, 1);

    /// <summary>The player rode through it.</summary>
    public readonly GameEvent OnEnter = new();

    readonly Label _textTimer = new() { Style = Theme.Type.NumeralHero, Place = Anchor.Center };

    public static SceneObject Build(float size)
    {
        var zone = new TemporaryZone();
        return new("Ring")
        {
            Tag = PlayerTrigger.ZoneInfo,
            Components =
            {
                zone, new BoxCollider { Size = new(size, size, 2), IsTrigger = true },
                new MeshRenderer { Mesh = MeshBuilder.Build(m => HoopMesh.Standing(m, size / 2, .5f, Light)), Material = StageMaterials.Thing },
            },
            Children = { new WorldCanvas { Width = 400, Height = 100, MetresPerUnit = size / 700, LocalPosition = new(0, size * .38f, 0), Children = { zone._textTimer } } },
        };
    }

    public void Enter() => EnterZone();
    public void EnterZone() => OnEnter.Raise();

    public void UpdateTimer(float timeLeft) => AbbrevationUtility.WriteTimeLeft(_textTimer, timeLeft);

    public void SetActive(bool active) => Object.SetActive(active);
}
