/*
 * Shows a knife and gloves in first person on a small deck and can play one movement. Build reads
 * the numbers and the action from Choice, hangs the rig below the eyes so that the hands follow
 * the view, and passes all of it to Start. Start equips the items through the static save values,
 * prepares the rig and then starts the action.
 */
using Brelvo.Game.Level;
using Brelvo.Game.Player;
using Brelvo.Game.Player.FirstPerson;
using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Rooms;

public sealed class KnifeRoom : Room
{
    public override string About =>
        "items in the player's hand: knife:10714 by its number, knife:10714+10019 with gloves; /show and /hit behind it move it at once; E and X do the same";

    public override void Build(Scene scene)
    {
        AddWorld(scene, LevelColors.Turquoise);
        string[] choice = Choice.Split('/');
        string[] items = choice[0].Split('+');
        // "10714+10019/hit" gives item 10714, gloves 10019 and the action "hit". A missing or
        // unreadable number falls back to 10501 or 1000. Both parses share one variable, which
        // works because item has its value before the second parse overwrites it.
        int item = int.TryParse(items[0], out int number) ? number : 10501, gloves = int.TryParse(items.ElementAtOrDefault(1), out number) ? number : 1000;
        var rig = new FirstPersonRig();
        var camera = new Camera { Effects = new() { Contrast = 0.35f, Saturation = 1.08f, Vignette = 0.55f }, FieldOfView = 85 };
        scene.Add(new SceneObject("Eyes")
        {
            LocalPosition = new(3, 1.75f, -1.5f), LocalRotation = SceneObject.Toward(new(-0.2f, -0.25f, 1)),
            Components = { camera }, Children = { rig.Object, new SceneObject("Hands camera") { Components = { FirstPersonRig.Camera() } } },
        });
        // The collider is 1 thick and centred at -0.5, so its top lies at height 0 and the eyes
        // are 1.75 above it.
        scene.Add(new SceneObject("Deck")
        {
            Components =
            {
                new MeshRenderer { Mesh = PadMesh.Build(13, 15, 0), Material = StageMaterials.Pad() },
                new BoxCollider { Size = new(13, 1, 15), Center = new(0, -.5f, 0) },
            },
        });
        scene.Add(new SceneObject("Hands")
        {
            Components =
            {
                new PlayerInput(),
                new Start { Rig = rig, Item = item, Gloves = gloves, Action = choice.ElementAtOrDefault(1) ?? "" },
            },
        });
    }

    sealed class Start : Component
    {
        public required FirstPersonRig Rig { get; init; }
        public required int Item { get; init; }
        public required int Gloves { get; init; }
        public required string Action { get; init; }

        protected override void OnStart()
        {
            Play.IsFree = true;
            // SetDefaultItem is given no item, so the equipped numbers must be saved before it is
            // called.
            SaveManager.EQUIPED_SKIN_ID = Item;
            SaveManager.EQUIPED_HANDS_SKIN_ID = SaveManager.EQUIPED_GLOVES_SKIN_ID = Gloves;
            Rig.Animations.Initialize(null!); // nobody plays here
            Rig.Hands.SetDefaultItem();
            Run(Act());
        }

        System.Collections.IEnumerator Act()
        {
            // The hands first get 0.3 seconds with the item. After that only the exact words
            // "show" and "hit" do something; an empty action leaves the hands as they are.
            yield return Wait.Seconds(0.3);
            if (Action == "show") Rig.Animations.Show();
            if (Action == "hit") Rig.Animations.PlayHit();
        }
    }
}
