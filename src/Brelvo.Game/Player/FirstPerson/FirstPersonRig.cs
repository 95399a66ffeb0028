using Brelvo.Engine.Animation;
using Brelvo.Game.Items;
using Brelvo.Game.Items.Models;

namespace Brelvo.Game.Player.FirstPerson;

/// <summary>The hands before the player's eyes, with every knife they can hold. Hang <see cref="Object"/> under the camera.</summary>
public sealed class FirstPersonRig
{
    /// <summary>Root of the bones.</summary>
    public const string Armature = "Armature";

    /// <summary>What designers write about knives: how each blade is moved, and what knives of a rarity give off.</summary>
    sealed record KnifeModels(Dictionary<string, KnifeModels.Blade> Blades, KnifeModels.Effect[] Effects)
    {
        public sealed record Blade(string Rest, string[] Hits, string[] Shows);
        public sealed record Effect(ItemEffect.ItemEffectType Type, string Asset, float Delay = 0, SkinItemRarity From = default);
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
        var models = DataFile.Read<KnifeModels>("player/knives.jsonc");
        var knives = ItemsInformationController.Asset.AllKnivesInGame;
        foreach (var item in knives)
            animator.RestFor[("Knife type", item.ID)] = models.Blades.GetValueOrDefault(item.Model)?.Rest
                ?? throw new InvalidDataException($"player/knives.jsonc doesn't say how the blade \"{item.Model}\" of item {item.ID} is moved.");

        Animations = new() { _hands = shown, _animator = animator, _knives = [.. knives.Select(i => Build(i, models, hand.Grip, tip))] };
        Hands = new()
        {
            _hand = hand,
            _allEquipment = [.. ItemsInformationController.Asset.AllHandsInGame.Select(i => new Hands { SkinInfo = i })],
        };
        Object = new("First person")
        {
            Components =
            {
                animator,
                Animations,
                Hands,
                new HandPose { Hand = hand, Animator = animator },
                new HandSway { Animator = animator },
            },
            Children = { shown },
        };
        Object.SetLayer(Layers.FirstPerson);
    }

    /// <summary>The camera that draws the hands over everything else. It hangs beside the rig, under the player's eyes.</summary>
    public static Camera Camera() => new() { IsOverlay = true, Layers = LayerMask.Only(Layers.FirstPerson), FieldOfView = 82, Near = 0.02f, Far = 10 };

    static Knife Build(SkinInfo item, KnifeModels models, SceneObject grip, SceneObject tip)
    {
        var place = new SceneObject(item.Model);
        grip.Add(place);
        var knife = new Knife
        {
            SkinInfo = item,
            _knifeElements =
            [
                new() { elementAsset = $"Knives/{item.Model}/Blade", parent = place, meshID = "blade" },
                new() { elementAsset = $"Knives/{item.Model}/Handle", parent = place, meshID = "handle" },
            ],
            HitAnimationNames = models.Blades[item.Model].Hits,
            ShowAnimationNames = models.Blades[item.Model].Shows,
            _itemEffects =
            [
                .. models.Effects.Where(e => e.From <= item.SkinItemRarity).Select(e => new ItemEffect(
                    e.Type, e.Asset, SpawnPoint(e.Type, tip), e.Delay)),
            ],
        };
        place.Add(knife);
        return knife;
    }

    // What a hit throws up belongs to the place that was hit, and not to the hand.
    static SceneObject? SpawnPoint(ItemEffect.ItemEffectType type, SceneObject tip) =>
        type is ItemEffect.ItemEffectType.Hitted or ItemEffect.ItemEffectType.HitOver ? null : tip;
}
