using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Game.Gameplay.Curtains;

/// <summary>A net of light between two posts. Whoever runs into it is thrown back, until its owner opens it.</summary>
public sealed class LightCurtain : Component
{
    const float Seconds = .5f;
    /// <summary>In units of the sign, which grows with the net.</summary>
    const float LinesHigh = 320, SignAbove = 50;

    readonly Label _sign = new() { Style = Theme.Type.NumeralHero, Place = Anchor.Center };
    readonly SceneObject _net;
    readonly BoxCollider _wall;
    readonly float _height;
    bool _isOpen;

    LightCurtain(SceneObject net, BoxCollider wall, float height) => (_net, _wall, _height) = (net, wall, height);

    /// <summary>Its foot is half its height below the place where it hangs; it is crossed along z.</summary>
    public static SceneObject Build(float width, float height, LevelColors color)
    {
        var glow = StagePalette.Of(color).Glow;
        var net = new SceneObject("Net")
        {
            Components = { new MeshRenderer { Mesh = CurtainMesh.BuildNet(width, height, glow), Material = StageMaterials.Thing } },
        };
        var wall = new BoxCollider { Size = new(width, height, 1) };
        var curtain = new LightCurtain(net, wall, height);
        net.Add(new WorldCanvas
        {
            Width = 300, Height = 100, MetresPerUnit = height / LinesHigh,
            LocalPosition = new(0, height / 2 + SignAbove * height / LinesHigh, 0),
            Children = { curtain._sign },
        });
        return new("Curtain")
        {
            Tag = Player.Player.Front,
            Components = { wall, curtain, new MeshRenderer { Mesh = CurtainMesh.BuildPosts(width, height, glow), Material = StageMaterials.Thing } },
            Children = { net },
        };
    }

    /// <summary>What is still to be done, over the net, where no ridge hides it.</summary>
    public string Sign { get => _sign.Text; set => _sign.Text = value; }

    /// <summary>Opening is seen: the light runs up and out of the way.</summary>
    public bool IsOpen
    {
        get => _isOpen;
        set
        {
            if (_isOpen == value) return;
            _isOpen = value;
            _wall.Enabled = !value;
            Tween.Stop(this);
            if (value && IsRunning)
            {
                Burst.At(Object.Position, "Curtain");
                Tweens.Value(1, 0, Seconds, Hang, Ease.InQuad).For(this).Play(this);
            }
            else Hang(value ? 0 : 1);
        }
    }

    void Hang(float share)
    {
        _net.SetActive(share > 0);
        (_net.LocalScale, _net.LocalPosition) = (new(1, share, 1), new(0, _height / 2 * (1 - share), 0));
    }
}
