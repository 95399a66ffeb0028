/*
 * Turns events of the run, the player's input and the menu into what the first-person hands show.
 * Initialize subscribes to them and picks the saved knife; Show and PlayHit rely on that choice,
 * since they read _currentKnife without a null check. A strike plays a movement, then the knife's
 * own effects, and last a ray from the camera decides what was met. Whether the hands are seen is
 * the active state of _hands, which the ENABLE_HANDS setting limits except while an item is
 * viewed.
 */
using Brelvo.Engine.Animation;
using Brelvo.Game.Gameplay.Rocks;
using Brelvo.Game.Items;
using Effect = Brelvo.Game.Player.FirstPerson.ItemEffect.ItemEffectType;

namespace Brelvo.Game.Player.FirstPerson;

/// <summary>What the first-person hands do: show the knife, strike with it, and vanish when they have no business.</summary>
public sealed partial class PlayerAnimationsController : Component
{
    /// <summary>Parameters of the animator: the item in the hand, and the plain show.</summary>
    const string Property = "Knife type", Show1 = "Show";
    const float HitRayLength = 2000;
    static readonly LayerMask HitMask = LayerMask.Only(Layers.Default);

    /// <summary>Root of the hands and all they hold.</summary>
    public required SceneObject _hands { get; init; }
    public required Animator _animator { get; init; }

    public void Initialize(IPlayer? player)
    {
        ListenToAll();
        SetDefaultWeapon();
        // Must follow SetDefaultWeapon, which sets _currentKnife. False leaves the parts switched
        // on, because this knife is the one in the hand.
        AddCachedKnife(_currentKnife!.SkinInfo, false);
        if (!SaveSettingsValues.ENABLE_HANDS) DeactivateHands();
    }

    protected override void OnEnable() => Listen(_animator.Called, PlayHook);

    void ListenToAll()
    {
        Listen(GameEventsManager.OnTryAgain, () => { RebindAnimator(); InitializeKnife(); ActivateHands(); });
        Listen(GameEventsManager.OnLoadSavedStateFromCheckpoint, () => { ActivateHands(); InitializeKnife(); RebindAnimator(); });
        Listen(GameEventsManager.OnLose, DeactivateHands);
        Listen(GameEventsManager.OnStartIntro, DeactivateHands);
        Listen(GameEventsManager.OnCompleteIntro, ActivateHands);
        Listen(GameEventsManager.OnViewLevel, DeactivateHands);
        Listen(GameEventsManager.OnCancelViewLevel, ActivateHands);
        Listen(GameEventsManager.OnCompleteIntroBlending, RebindAnimator);
        Listen(GameEventsManager.OnRestart, RebindAnimator);
        Listen(GameEventsManager.OnDestroyCollectable, AnimateHit);
        Listen(PlayerInput.OnShow, Show);
        Listen(PlayerInput.OnHit, PlayHit);
        Listen(ViewItem3DUI.OnShow, Show);
        Listen(InventoryKnives.OnEquip, SetDefaultWeapon);
        Listen(SaveManager.OnDatabaseLoaded, SetDefaultWeapon);
        Listen(SettingsSetup.OnUpdateHandsEnable, SettingsHandsEnableChanged);
        Listen(MenuEventsManager.OnViewItem, ViewItemEnableHands);
        Listen(MenuEventsManager.OnViewItemClose, CloseViewItem);
    }

    /// <summary>Turns the knife before the eyes, to look at it.</summary>
    public void Show()
    {
        if (!_hands.ActiveSelf) return;
        // With the setting on, the left side is true and only the trigger is set. With it off, a
        // random movement is tried first, and the trigger steps in when the knife has none.
        if (SaveSettingsValues.INFINITY_SHOWING_KNIFE || !PlayRandomAnimation(_currentKnife!.ShowAnimationNames)) _animator.SetTrigger(Show1);
        PlayEffects(Effect.Showing);
    }

    /// <summary>
    /// Unlike Show, this does not ask whether the hands are active, so the ray and what follows
    /// from it also happen while they are hidden.
    /// </summary>
    public void PlayHit()
    {
        PlayRandomAnimation(_currentKnife!.HitAnimationNames);
        PlayEffects(Effect.Hit);
        if (Camera.Main?.Object is { } eyes && Space.Ray(eyes.Position, eyes.Forward, HitRayLength, out var hit, HitMask)) Meet(hit);
    }

    /// <summary>Something was collected without the player's doing: the hand strikes all the same.</summary>
    public void AnimateHit() => PlayHit();

    /// <summary>
    /// Reach is inclusive: with a HitDistance of 3, a hit at 3 gives Hitted and one at 3.1 gives
    /// HitOver. Beyond reach the sound gets a fifth of the volume setting, so 0.5 becomes 0.1. A
    /// rock is told in both cases, and whatever bears the "Parallax" tag must carry a
    /// ParallaxObject.
    /// </summary>
    void Meet(Hit hit)
    {
        bool inReach = hit.Distance <= _currentKnife!.SkinInfo.HitDistance;
        Sounds.Play("Hit platform", inReach ? 1 : SaveSettingsValues.SOUNDS_VOLUME * 0.2f);
        PlayEffects(inReach ? Effect.Hitted : Effect.HitOver, hit.Point);
        if (hit.Collider.Object is { Tag: "Parallax" } rock) GameEventsManager.ParallaxObjectHit(rock.Get<ParallaxObject>()!);
    }

    void PlayEffects(Effect type, Vector3 place = default) => _currentKnife!.PlayEffectsByType(type, place);

    /// <returns>False when there is none to choose from.</returns>
    public bool PlayRandomAnimation(string[] animationNamesList)
    {
        // Show uses the false to fall back to its trigger. PlayHit ignores it, so a knife without
        // hit movements still plays its effects and casts its ray.
        if (animationNamesList.Length == 0)
        {
            Log.Warning($"Knife {_currentKnife!.SkinInfo.TextNameTranlation} doesn't have hit animation names!");
            return false;
        }
        _animator.Rebind();
        _animator.Play(Chance.Pick(animationNamesList));
        return true;
    }

    public void ApplyAnimationTypeForEquiped()
    {
        _animator.SetInteger(Property, _currentKnifeId);
        PlayEffects(Effect.StartIdle);
    }

    /// <summary>
    /// Plays the StartIdle effects again on each call; PlayRandomAnimation rebinds the animator
    /// directly and so leaves them out.
    /// </summary>
    public void RebindAnimator()
    {
        ApplyAnimationTypeForEquiped();
        _animator.Rebind();
    }

    public void DeactivateHands() => _hands.SetActive(false);
    public void ActivateHands() { if (SaveSettingsValues.ENABLE_HANDS) _hands.SetActive(true); }
    public void SettingsHandsEnableChanged(bool active) { if (active) ActivateHands(); else DeactivateHands(); }
    /// <summary>Whoever looks at an item sees it in the hand, whatever the setting says.</summary>
    public void ViewItemEnableHands(SkinInfo? item) => _hands.SetActive(true);
    public void CloseViewItem() { if (!SaveSettingsValues.ENABLE_HANDS) DeactivateHands(); }
}
