/*
 * Builds the player's whole object tree in one call. Build first makes the components and links
 * them to each other by reference, then hangs those same instances into the tree, so that a link
 * leads to the component that really sits in the scene. Part wraps components into a child on the
 * player's layer. The capsule and the place of the feet are taken from the motor's measures, so a
 * change of size starts there.
 */
using Brelvo.Game.Player.FirstPerson;
using Brelvo.Game.Player.Look;

namespace Brelvo.Game.Player;

/// <summary>Puts the player together. What he holds and sees hangs below his eyes.</summary>
public static class PlayerTemplate
{
    /// <summary>From the middle of the body.</summary>
    static readonly Vector3 Eyes = new(0, .7f, 0);

    public static SceneObject Build()
    {
        // Must come first: the controller takes the motor and the look, the trigger and the camera
        // effects take the controller, and the Player takes nearly all of them.
        var motor = new CharacterMotor { Radius = .5f, Height = 2, MaxStableSlope = 40 };
        var camera = new Camera { Order = 0 };
        var look = new RotateCamera { _mainCamera = camera };
        var controller = new PlayerController { motor = motor, camera = look };
        var trigger = new PlayerTrigger { _playerController = controller };
        var reach = new CollectTrigger { Eyes = look };
        var (rig, statistic, input) = (new FirstPersonRig(), new PlayerStatistic(), new PlayerInput());
        var shake = new CameraShake { Camera = camera };
        // Part is placed from the middle of the body, so the feet lie half a height lower: with a
        // height of 2 they are at y = -1.
        var feet = Part("Feet", new(0, -motor.Height / 2, 0));
        var jumps = new PlayerEffectsSpawner { _jumpEffect = new("Effects/Jump", feet), _fastJumpEffect = new("Effects/Fast jump", feet) };

        // Made ahead of the tree because PlayerRotation needs the reference; the same object is
        // hung in below as a child.
        var body = Part("Reach", default, reach, new BoxCollider { IsTrigger = true });
        var rotation = new PlayerRotation { _rotationWithCameraTransforms = [body] };
        var player = new Player
        {
            _playerController = controller, playerTrigger = trigger, camera = look, _playerRotation = rotation,
            _collectTrigger = reach, playerStatistic = statistic, playerAnimationsController = rig.Animations, handsEquipment = rig.Hands, input = input,
            BonusWeapons = new() { PlayerAnimationsController = rig.Animations }, Tricks = new(),
        };
        // BonusWeapons and Tricks are made inside the Player above and must be listed here as
        // well, or they would be known to him without being components of the object.
        return new SceneObject("Player")
        {
            Tag = Player.Tag, Layer = Layers.Player,
            Components =
            {
                motor,
                new CapsuleCollider { Radius = motor.Radius, Height = motor.Height },
                controller,
                input,
                player,
                statistic,
                rotation,
                jumps,
                player.BonusWeapons,
                player.Tricks,
            },
            Children =
            {
                // Felt a little before the body touches.
                Part("Feelers", default, new BoxCollider { Size = new(1.2f, 2.2f, 1.2f), IsTrigger = true }, trigger),
                body,
                feet,
                new SceneObject("Eyes")
                {
                    Layer = Layers.Player, LocalPosition = Eyes, Components =
                    {
                        camera, look, shake,
                        new CameraEffectsHandler { _playerController = controller, _shake = shake },
                        new CameraFovEffect { _playerController = controller, _virtualCamera = camera },
                        new CameraGraphicsType { _postProcessVolume = camera },
                        new MainCameraRenderTexture { Camera = camera },
                        new SpeedLight { Camera = camera },
                        new SpeedSounds { _playerController = controller },
                    },
                    Children = { rig.Object, Part("Hands camera", default, FirstPersonRig.Camera()) },
                },
            },
        };
    }

    /// <summary>
    /// Components are added in the order they are passed. A PlayerTrigger looks for a BoxCollider
    /// in OnAwake, so Feelers has to pass a box along with it.
    /// </summary>
    static SceneObject Part(string name, Vector3 at, params ReadOnlySpan<Component> components)
    {
        var part = new SceneObject(name) { Layer = Layers.Player, LocalPosition = at };
        foreach (var component in components) part.Add(component);
        return part;
    }
}
