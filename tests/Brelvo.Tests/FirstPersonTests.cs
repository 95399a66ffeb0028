/*
 * Runs the first-person hands, their knives, gloves, sounds and camera effects without a level.
 * The constructor hangs a camera with the rig below it into the scene and collects each played
 * sound in _sounds; Begin then equips a knife and waits for its model. From there the tests call
 * the animations controller or raise events, let frames pass and look at the animator's state, the
 * scene, the sounds and the logged errors.
 */
using Brelvo.Engine.Physics;
using Brelvo.Engine.Sound;
using Brelvo.Game.Items;
using Brelvo.Game.Menu.Selection;
using Brelvo.Game.Player;
using Brelvo.Game.Player.FirstPerson;
using Brelvo.Game.Player.Look;

namespace Brelvo.Tests;

public class FirstPersonTests : Fresh
{
    readonly FirstPersonRig _rig;
    readonly List<string> _sounds = [];
    readonly Camera _eyes = new();

    PlayerAnimationsController Hands => _rig.Animations;
    string State => Hands._animator.State;

    public FirstPersonTests()
    {
        // SaveManager is live and has had a frame before the rig is built and before a test writes
        // saved values.
        Live(new SaveManager());
        Frames(1);
        _rig = new();
        Scenes.Current.Add(new SceneObject("Eyes") { Components = { _eyes }, Children = { _rig.Object } });
        Sounds.Played.Add(_sounds.Add);
    }

    /// <summary>
    /// The ID has to be saved before Initialize, which reads it. The model arrives some frames
    /// later, so whatever looks at meshes must come after the wait.
    /// </summary>
    void Begin(int knife = 0)
    {
        SaveManager.EQUIPED_SKIN_ID = knife;
        Hands.Initialize(null!);
        Frames(5);
    }

    /// <summary>
    /// Looks only at the scene's direct children, which is where hit effects are put; null if there
    /// is none.
    /// </summary>
    static SceneObject? Find(string name) => Scenes.Current.Children.FirstOrDefault(c => c.Name == name);

    [Fact]
    public void The_equipped_knife_is_known_at_once_and_its_model_follows()
    {
        var told = new List<int>();
        GameEventsManager.OnChangedEquipWeapon.Add(item => told.Add(item.ID));
        SaveManager.EQUIPED_SKIN_ID = 10503;
        Hands.Initialize(null!);
        Assert.Equal(10503, Hands.GetCurrentSkinInfo().ID);
        // The item's data is there at once but no mesh yet. After five frames there are two
        // renderers.
        Assert.Null(Hands.GetCurrentKnife().KnifeTransform?.Find<MeshRenderer>());
        Frames(5);
        Assert.Equal(2, Hands.GetCurrentKnife().KnifeTransform!.All<MeshRenderer>().Count());

        InventoryKnives.OnEquip.Raise(); // the same one again
        SaveManager.EQUIPED_SKIN_ID = 10505;
        InventoryKnives.OnEquip.Raise();
        Frames(5);
        Assert.Equal([10503, 10505], told);
        // Equipping the same knife again told nobody, and of the knives made so far just the new
        // one has active parts: the former is hidden.
        Assert.Equal([10505], Hands._knives.Where(k => k._knifeElements.Any(e => e.element is { IsActive: true })).Select(k => k.SkinInfo.ID));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_player_who_goes_while_his_knife_is_made_is_no_error()
    {
        Hands.Initialize(null!);
        // The rig goes between the request for the model and its arrival, so the late model finds
        // no hand to go to.
        _rig.Object.Destroy();
        Frames(5);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Whoever_wears_the_same_knife_has_it_in_a_material_of_his_own()
    {
        Begin();
        var rival = new FirstPersonRig();
        Scenes.Current.Add(rival.Object);
        rival.Animations.Initialize(null!);
        Frames(5);
        // With a shared material, a change to one player's blade would show on the other's.
        Assert.NotSame(Blade(_rig), Blade(rival));

        static Material Blade(FirstPersonRig rig) => rig.Animations.GetCurrentKnife().KnifeTransform!.All<MeshRenderer>().First().Material!;
    }

    [Fact]
    public void An_item_without_a_model_is_told_and_the_hand_keeps_its_knife()
    {
        Begin(10502);
        Hands.SetCustomWeapon(777);
        // The ID 777 is unknown. The message is compared to the letter, with its space at the end,
        // and the knife in hand stays current.
        Assert.Equal(["Knife id: 777 skin info is MISSING! "], Errors);
        Assert.Equal(10502, Hands.GetCurrentSkinInfo().ID);
    }

    [Theory, InlineData(6, "Sparks"), InlineData(6.1f, "Far sparks")]
    public void A_hit_sparks_where_it_meets_something_and_differently_beyond_its_reach(float distance, string effect)
    {
        // The box's near face lies half a unit before its centre, so this puts the face exactly at
        // the distance where the sparks must appear. The reach of 6 itself still counts as near.
        Scenes.Current.Add(new SceneObject { LocalPosition = new(0, 0, distance + .5f), Components = { new BoxCollider() } });
        Begin();
        Hands.PlayHit();
        Assert.Contains(State, Hands.GetCurrentKnife().HitAnimationNames);
        // The effect doesn't come with the call but shortly after, when the movement meets the
        // target; a second later it has removed itself.
        Seconds(.15f);
        Assert.Equal(distance, Find(effect)!.Position.Z, .01f);
        Assert.Contains("Hit platform", _sounds);
        Seconds(1);
        Assert.Null(Find(effect));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Showing_takes_the_knifes_own_movement_or_the_plain_one_by_the_setting()
    {
        Begin(10511); // a claw
        Hands.Show();
        Assert.Equal("Spin", State);
        SaveSettingsValues.INFINITY_SHOWING_KNIFE = true;
        Hands.Show();
        Assert.Equal("Look", State);
        Hands.DeactivateHands();
        Hands.RebindAnimator();
        Hands.Show();
        // The setting is still on, but once the hands are deactivated and the animator rebound,
        // Show no longer starts the look movement.
        Assert.Equal("Idle reversed", State);
    }

    [Fact]
    public void Hands_hide_after_a_loss_and_come_back_unless_the_player_wants_none()
    {
        Begin();
        // Raised on the event itself, so that only its listeners run and not the rest of what
        // GameEventsManager.Lose does.
        GameEventsManager.OnLose.Raise();
        Assert.False(Hands._hands.ActiveSelf);
        GameEventsManager.OnTryAgain.Raise();
        Assert.True(Hands._hands.ActiveSelf);
        SaveSettingsValues.ENABLE_HANDS = false;
        GameEventsManager.OnLose.Raise();
        GameEventsManager.OnTryAgain.Raise();
        Assert.False(Hands._hands.ActiveSelf);
        // Looking at an item shows the hands even if the player has turned them off, and closing
        // the view hides them again.
        MenuEventsManager.OnViewItem.Raise(Hands.GetCurrentSkinInfo());
        Assert.True(Hands._hands.ActiveSelf);
        MenuEventsManager.OnViewItemClose.Raise();
        Assert.False(Hands._hands.ActiveSelf);
    }

    /// <summary>
    /// A knife is heard from a far plane of 10 upwards and silent at 9.9, whereas gloves are heard
    /// there too. The sound's name comes from the hook's: "PlayKnifeWoosh3" plays "Knife woosh 3".
    /// </summary>
    [Theory, InlineData("PlayKnifeWoosh3", 10, "Knife woosh 3"), InlineData("PlayKnifeWoosh3", 9.9f, null), InlineData("PlayGloves2", 9.9f, "gloves 2")]
    public void Movements_sound_but_knives_not_where_only_an_item_is_shown(string call, float far, string? sound)
    {
        _eyes.Far = far;
        Hands.PlayHook(call);
        Assert.Equal(sound == null ? [] : [sound], _sounds);
    }

    [Fact]
    public void Every_movement_that_a_knife_names_exists_and_calls_only_known_sounds()
    {
        var set = Hands._animator.Set;
        // Gathers each state name that knives, resting poses and triggers refer to. One that isn't
        // among the set's states would be left over by Except.
        var named = Hands._knives.SelectMany(k => k.HitAnimationNames.Concat(k.ShowAnimationNames))
            .Concat(Hands._animator.RestFor.Values).Append(set.Rest).Concat(set.Triggers.Values);
        Assert.Equal([], named.Except(set.States.Keys));
        // Two frames reach only the beginning of a movement, so the sound calls are run here
        // directly and the states on their own afterwards.
        foreach (var call in set.States.Values.SelectMany(s => s.Calls.Keys).Distinct()) Hands.PlayHook(call);
        foreach (var state in set.States.Keys) { Hands._animator.Play(state); Frames(2); }
        Assert.Empty(Errors);
    }

    [Theory, InlineData(0, true, true), InlineData(1, true, false), InlineData(2, false, true), InlineData(3, false, false)]
    public void A_material_for_the_shown_hands_goes_where_its_flag_says(int flag, bool hands, bool gloves)
    {
        _rig.Hands.SetDefaultItem();
        Frames(5);
        var material = new Material(new("object"));
        // Flag 0 would reach both renderers, so it is the ID 7 alone that keeps this material
        // away.
        _rig.Hands.UpdateMaterial(7, material, 0); // not the item in sight
        Assert.NotSame(material, _rig.Hands._handsRenderer.Material);
        MenuEventsManager.ChangeHandsMaterialSettings(SaveManager.EQUIPED_HANDS_SKIN_ID, material, flag);
        Assert.Equal((hands, gloves), (_rig.Hands._handsRenderer.Material == material, _rig.Hands._glovesRenderer.Material == material));
        Assert.Empty(Errors);
    }

    /// <summary>
    /// Just the parts that the camera effects read. It isn't hung into the scene, so the tests set
    /// its movement values by hand.
    /// </summary>
    static PlayerController Body() => new() { motor = new(), camera = new() { _mainCamera = new() } };

    /// <summary>
    /// Three frames in the air are too short to shake at all. After twelve, a fall of 62.5 gives
    /// .15, and four times that speed only doubles it.
    /// </summary>
    [Theory, InlineData(.05f, 62.5f, 0), InlineData(.2f, 62.5f, .15f), InlineData(.2f, 250, .3f)]
    public void A_landing_shakes_the_view_by_the_fall(float away, float fall, float amplitude)
    {
        var (body, shake) = (Body(), new CameraShake { Camera = _eyes });
        Scenes.Current.Add(new SceneObject { Components = { shake, new CameraEffectsHandler { _playerController = body, _shake = shake } } });
        body.movementValues.isOnPlatform = true;
        Frames(30);
        body.movementValues.isOnPlatform = false;
        body.movementValues.lastActiveVelocity.Y = -fall;
        Frames((int)(away * 60));
        body.movementValues.isOnPlatform = true;
        // On landing the speed is already zero, so the shake must come from the fall that the
        // handler saw while in the air.
        body.movementValues.lastActiveVelocity.Y = 0;
        Frames(1);
        Assert.Equal(amplitude, shake.Amplitude, .001f);
        Seconds(1);
        Assert.Equal(Vector3.Zero, _eyes.OffsetPlace);
    }

    /// <summary>
    /// Below 10 nothing happens. At 46 the view is 6 degrees wider, at half that speed 3, and at 60
    /// still 6; a forward speed of 35 raises it to 10.
    /// </summary>
    [Theory, InlineData(9.9f, 10, 0), InlineData(46, 10, 6), InlineData(60, 20, 6), InlineData(46, 35, 10), InlineData(23, 10, 3)]
    public void Speed_widens_the_view(float speed, float forward, float degrees) =>
        Assert.Equal(degrees, new CameraFovEffect { _virtualCamera = _eyes, _playerController = Body() }.Widening(speed, forward, 20), .001f);
}
