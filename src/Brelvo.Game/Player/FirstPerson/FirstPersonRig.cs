using Brelvo.Engine.Animation;
using Brelvo.Game.Items;

namespace Brelvo.Game.Player.FirstPerson;

/// <summary>The hands before the player's eyes, with every knife they can hold. Hang <see cref="Object"/> under the camera.</summary>
public sealed class FirstPersonRig
{
    /// <summary>Root of the bones.</summary>
    public const string Armature = "Armature";

    /// <summary>What designers write about a knife's model and movements.</summary>
    public sealed record KnifeModel(int Item, string Blade, string Rest, string[] Hits, string[] Shows, KnifeModel.Effect[] Effects)
    {
        public sealed record Effect(ItemEffect.ItemEffectType Type, string Asset, float Delay = 0);
    }

    public SceneObject Object { get; }
    public PlayerAnimationsController Animations { get; }
    public HandsEquipment Hands { get; }

    public FirstPersonRig()
    {
        var hand = new HandRig();
        var tip = new SceneObject("Tip") { LocalPosition = new(0, 0.2f, 0) };
        hand.Grip.Add(tip);
        var shown = new SceneObject("Hands")
        {
            Components = { hand.Hands, hand.Gloves },
            Children = { new SceneObject(Armature) { Children = { hand.Arm } } },
        };
        var animator = new Animator { Set = DataFile.Read<AnimationSet>("player/hand-movements.jsonc") };
        var models = DataFile.Read<KnifeModel[]>("player/knives.jsonc");
        foreach (var model in models) animator.RestFor[("Knife type", model.Item)] = model.Rest;

        Animations = new() { _hands = shown, _animator = animator, _knives = [.. models.Select(m => Build(m, hand.Grip, tip))] };
        Hands = new()
        {
            _handsRenderer = hand.Hands, _glovesRenderer = hand.Gloves,
            _allEquipment = [.. ItemsInformationController.Asset.AllHandsInGame.Select(i => new Hands { SkinInfo = i })],
        };
        Object = new("First person") { Components = { animator, Animations, Hands, new HandPose { Hand = hand, Animator = animator }, new HandSway() }, Children = { shown } };
        Object.SetLayer(Layers.FirstPerson);
    }

    /// <summary>The camera that draws the hands over everything else. It hangs beside the rig, under the player's eyes.</summary>
    public static Camera Camera() => new() { IsOverlay = true, Layers = LayerMask.Only(Layers.FirstPerson), FieldOfView = 82, Near = 0.02f, Far = 10 };

    static Knife Build(KnifeModel model, SceneObject grip, SceneObject tip)
    {
        var place = new SceneObject(model.Blade);
        grip.Add(place);
        var knife = new Knife
        {
            SkinInfo = ItemsInformationController.Asset.AllKnivesInGame.Find(i => i.ID == model.Item)
                ?? throw new InvalidDataException($"player/knives.jsonc: there is no item {model.Item}."),
            _knifeElements =
            [
                new() { elementAsset = $"Knives/{model.Blade}/Blade", parent = place, meshID = "blade" },
                new() { elementAsset = $"Knives/{model.Blade}/Handle", parent = place, meshID = "handle", defaultMaterial = true },
            ],
            HitAnimationNames = model.Hits,
            ShowAnimationNames = model.Shows,
            _itemEffects = [.. model.Effects.Select(e => new ItemEffect(e.Type, e.Asset, SpawnPoint(e.Type, tip), e.Delay))],
        };
        place.Add(knife);
        return knife;
    }

    // What a hit throws up belongs to the place that was hit, and not to the hand.
    static SceneObject? SpawnPoint(ItemEffect.ItemEffectType type, SceneObject tip) =>
        type is ItemEffect.ItemEffectType.Hitted or ItemEffect.ItemEffectType.HitOver ? null : tip;
}
