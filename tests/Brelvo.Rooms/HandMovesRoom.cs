/*
 * Puts sixteen moments of one hand movement into a single picture. Each moment has its own rig,
 * camera and texture, and a grid shows the textures. The picture is taken once, so the movements
 * start at different times and reach their shares together at Seconds.
 */
using Brelvo.Engine.Animation;
using Brelvo.Game.Player.FirstPerson;
using Brelvo.Game.World;

namespace Brelvo.Rooms;

public sealed class HandMovesRoom : Room
{
    const int Columns = 4, Rows = 4;

    public override string About => "one movement of the hand in sixteen moments: ./room hand-moves:Slash";
    public override float Seconds => Length + 0.25f;

    string Movement => Choice == "" ? "Look" : Choice;
    float Length => DataFile.Read<AnimationSet>("player/hand-movements.jsonc").States[Movement].Seconds;

    public override void Build(Scene scene)
    {
        AddWorld(scene, LevelColors.Turquoise);
        var pictures = new Grid { Columns = Columns };
        for (int i = 0; i < Columns * Rows; i++)
        {
            var rig = new FirstPersonRig();
            var picture = new RenderTexture(1280 / Columns, 720 / Rows);
            var camera = new Camera { FieldOfView = 82, Far = 20, Target = picture, Background = new(0x2A, 0x2C, 0x38), ShowsSky = false };
            // Share runs from 0 for the first picture to 15 / 15 = 1 for the last.
            var moment = new Moment { Rig = rig, Share = i / (Columns * Rows - 1f), Movement = Movement, At = Seconds };
            // The rigs stand 50 apart and the cameras see only 20 far, so none sees its neighbour.
            scene.Add(new SceneObject("Eyes") { LocalPosition = new(i * 50, 100, 0), Components = { camera, moment }, Children = { rig.Object } });
            pictures.Children.Add(new Image { Picture = picture });
        }
        scene.Add(new Canvas { Children = { pictures } });
    }

    /// <summary>Starts the movement so that it has come to its share when the picture is taken.</summary>
    sealed class Moment : Component
    {
        public required FirstPersonRig Rig { get; init; }
        public required string Movement { get; init; }
        public required float Share { get; init; }
        public required float At { get; init; }

        protected override void OnStart()
        {
            Rig.Animations.SetDefaultWeapon();
            Rig.Hands.SetDefaultItem();
            Run(Play());
        }

        System.Collections.IEnumerator Play()
        {
            var animator = Rig.Object.Get<Animator>()!;
            // With a length of 0.6, At is 0.85: share 1 starts after about 0.2506 seconds and
            // share 0 after 0.85. The factor 0.999 keeps the last picture just short of the end.
            yield return Wait.RealSeconds(At - Share * animator.Set.States[Movement].Seconds * 0.999);
            animator.Play(Movement);
        }
    }
}
