/*
 * Builds and runs a single ring: a turning hoop, a trigger box and a floating text with the time
 * left. Entering it only raises OnEnter; TemporaryZones listens to that, counts the rings, shows
 * the next one and sends the time back through UpdateTimer.
 */
using Brelvo.Game.Player;
using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Game.Gameplay.Zones;

/// <summary>One ring of a timed run. It shows how much time is left.</summary>
public sealed class TemporaryZone : Component, IZone
{
    static readonly Paint Light = Paint.Object(new(0x18, 0xB0, 0x68), .5f, 0, 1), Iron = Paint.Object(new(0x2A, 0x2E, 0x3A), .7f, .6f);

    /// <summary>The player rode through it.</summary>
    public readonly GameEvent OnEnter = new();

    readonly Label _textTimer = new() { Style = Theme.Type.NumeralHero, Place = Anchor.Center };

    /// <summary>
    /// A size of 14 gives a hoop with a radius of 7 and a text canvas 10 metres wide, 8.68 above
    /// the middle.
    /// </summary>
    public static SceneObject Build(float size)
    {
        // Made before its object, because its label must also hang in the canvas below.
        var zone = new TemporaryZone();
        return new("Ring")
        {
            Tag = PlayerTrigger.ZoneInfo,
            Components = { zone, new BoxCollider { Size = new(size, size, 2), IsTrigger = true } },
            Children =
            {
                new SceneObject("Hoop")
                {
                    // Turning sits on the hoop alone, so the text beside it stays upright.
                    Components =
                    {
                        new MeshRenderer { Mesh = MeshBuilder.Build(m => AddHoop(m, size / 2)), Material = StageMaterials.Thing },
                        new Turning { Speed = new(0, 0, .25f) },
                    },
                },
                new WorldCanvas
                {
                    Width = 400, Height = 100, MetresPerUnit = size / 560, LocalPosition = new(0, size * .62f, 0),
                    Children = { zone._textTimer },
                },
            },
        };
    }

    /// <summary>Set with iron clasps like the face of a clock.</summary>
    static void AddHoop(MeshBuilder m, float radius)
    {
        HoopMesh.Standing(m, radius, .4f, Light);
        HoopMesh.Standing(m, radius - .7f, .12f, Light);
        // Twelve clasps, 30 degrees apart; those at 0, 3, 6 and 9 are larger.
        for (int hour = 0; hour < 12; hour++)
            m.Within(Matrix4x4.CreateRotationZ(hour * MathF.Tau / 12), a => a.Box(
                new(radius, 0, 0), hour % 3 == 0 ? new(2.2f, .7f, .7f) : new(1.3f, .4f, .5f), .1f, Iron, Light));
    }

    public void Enter() => EnterZone();
    public void EnterZone() => OnEnter.Raise();

    public void UpdateTimer(float timeLeft) => AbbrevationUtility.WriteTimeLeft(_textTimer, timeLeft);

    public void SetActive(bool active) => Object.SetActive(active);
}
