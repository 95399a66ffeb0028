/*
 * Turns the engine's trigger callbacks into game events. Enter and stay note the collider in one
 * list and exit takes it out, whether play is on or not, so that questions about what is touched
 * can be answered during a pause too. Events go out only while play is on: Raise picks one by the
 * platform's tag and the kind of touch. Initialize has to run before the first platform is
 * entered, because OnTriggerEnter may ask the player for his state.
 */
using Brelvo.Game.Gameplay;
using Brelvo.Game.Gameplay.Platforms;
using Brelvo.Game.Level;

namespace Brelvo.Game.Player;

/// <summary>
/// Feels what the player touches, a little before his body does. It lists everything, tells what kind of platform comes,
/// stays and goes, and sets off the zones he runs into.
/// </summary>
public sealed class PlayerTrigger : Component
{
    /// <summary>
    /// These must match the tags of the level's objects letter for letter. A collider with another
    /// tag is still noted in the list, but sets nothing off.
    /// </summary>
    public const string Platform = "Platform", BhopPlatform = "Bhop Platform", BhopPlatformMegaJump = "Bhop Platform Mega Jump",
        BhopAccelerationJumpPlatform = "Bhop Acceleration Jump Platform", ExtraSpeedPlatform = "Extra speed platform",
        Antigravitystart = "AntigravityStart", Antigravityend = "AntigravityEnd", SpecialTrigger = "SpecialTrigger",
        UpgradeTrigger = "Upgrade", ZoneInfo = "ZoneInfo", Teleporter = "Teleporter";

    /// <summary>Metres a second downwards: softer landings have no weight, and none is heavier.</summary>
    const float SoftFall = 6, HardestFall = 45;

    enum Touch { Enter, Stay, Exit }

    /// <summary>A collider that is touched: its id, and its tag when it came.</summary>
    readonly record struct CollisionID(int id, string name);

    public readonly GameEvent
        OnPlatformCollisionEnter = new(), OnPlatformCollisionStay = new(), OnPlatformCollisionExit = new(),
        OnBhopPlatformCollisionEnter = new(), OnBhopPlatformCollisionStay = new(), OnBhopPlatformCollisionExit = new(),
        OnAccelerationPlatformCollisionEnter = new(), OnAccelerationPlatformCollisionStay = new(), OnAccelerationPlatformCollisionExit = new(),
        OnAntigravityEnable = new(), OnAntigravityDisable = new();

    /// <summary>With the platform's force.</summary>
    public readonly GameEvent<float>
        OnBhopMegaJumpPlatformCollisionEnter = new(), OnBhopMegaJumpPlatformCollisionStay = new(), OnBhopMegaJumpPlatformCollisionExit = new(),
        OnBhopAccelerationPlatformCollisionEnter = new(), OnBhopAccelerationPlatformCollisionStay = new(), OnBhopAccelerationPlatformCollisionExit = new();

    /// <summary>
    /// Holds at most one entry for an id, which Note sees to. The tag is the one from the moment of
    /// noting, while Raise reads the tag that the object bears now.
    /// </summary>
    readonly List<CollisionID> _currentCollisions = [];
    BoxCollider _boxCollider = null!;
    IPlayer _player = null!;

    public PlayerController? _playerController { get; init; }

    public void Initialize(IPlayer player) => _player = player;

    /// <summary>
    /// The box must sit on the same object; ClearAllCollisions switches it.
    /// </summary>
    protected override void OnAwake() => _boxCollider = Get<BoxCollider>()!;

    protected override void OnEnable()
    {
        Listen(GameEventsManager.OnLose, ClearAllCollisions);
        Listen(GameEventsManager.OnRestart, ClearAllCollisions);
        Listen(GameEventsManager.OnBeforeNextStageInitialized, ClearAllCollisions);
    }

    /// <summary>Forgets everything; what is still there is met anew.</summary>
    public void ClearAllCollisions()
    {
        // Emptied before the box is switched, so that an exit reported from here on finds no entry
        // and raises no event.
        _currentCollisions.Clear();
        _boxCollider.Enabled = false;
        _boxCollider.Enabled = true;
    }

    public bool ContainsCollision(string collisionName)
    {
        foreach (var touched in _currentCollisions) if (touched.name == collisionName) return true;
        return false;
    }

    /// <summary>Notes the ids of what is touched now and bears one of these tags.</summary>
    public void AddTouched(HashSet<int> ids, string[] tags)
    {
        // Only adds: ids that are already in the set stay, so a caller who wants a fresh answer
        // empties it first.
        foreach (var touched in _currentCollisions) if (Array.IndexOf(tags, touched.name) >= 0) ids.Add(touched.id);
    }

    int Find(int id)
    {
        for (int i = 0; i < _currentCollisions.Count; i++) if (_currentCollisions[i].id == id) return i;
        return -1;
    }

    void Note(Collider other)
    {
        // Enter and the stays after it bring the same id. A second entry would be left behind by
        // the exit, which removes just one.
        if (Find(other.Id) < 0) _currentCollisions.Add(new(other.Id, other.Object.Tag));
    }

    protected override void OnTriggerEnter(Collider other)
    {
        // Comes before the check for play, so that a touch made during a pause is known; once play
        // goes on, its stays raise events.
        Note(other);
        if (!Play.IsOn) return;
        string tag = other.Object.Tag;
        // Who slides on along the same kind of surface doesn't land.
        if (tag == Platform && _player.GetPlayerStateID() != PlayerStateID.SurfingState
            || tag == ExtraSpeedPlatform && _player.GetPlayerStateID() != PlayerStateID.ExtraSurfingState
            || tag is BhopPlatform or BhopPlatformMegaJump or BhopAccelerationJumpPlatform)
            Land();
        // Raised after the check for a landing, which has to see the state from before the touch:
        // listeners may change it.
        Raise(other, Touch.Enter);
        // Antigravity and zones act on entering alone; for their tags Raise has no case, so stay
        // and exit do nothing.
        if (tag == Antigravitystart) OnAntigravityEnable.Raise();
        else if (tag == Antigravityend) OnAntigravityDisable.Raise();
        else if (tag is SpecialTrigger or UpgradeTrigger or ZoneInfo or Teleporter) EnterZone(other.Object);
    }

    static void EnterZone(SceneObject thing)
    {
        // An object with a zone's tag but no IZone is passed over without an entry in the log.
        if (thing.Get<IZone>() is not { } zone) return;
        DebugLog.Write($"{thing.Tag} activated: {thing.Name}");
        zone.Enter();
    }

    void Land()
    {
        Sounds.Play("Down on platform");
        // Turned round so that a fall counts as positive: a velocity of -15 gives 15, which is
        // above SoftFall and plays the hard landing at 15 / 45, a third. A rise, or no controller,
        // leaves only the first sound.
        float fall = -(_playerController?.movementValues.lastActiveVelocity.Y ?? 0);
        if (fall > SoftFall) Sounds.Play("Hard landing", fall / HardestFall);
    }

    protected override void OnTriggerStay(Collider other)
    {
        // Needed for a collider that isn't in the list, as after ClearAllCollisions; one that is
        // there stays as it is.
        Note(other);
        if (Play.IsOn) Raise(other, Touch.Stay);
    }

    protected override void OnTriggerExit(Collider other)
    {
        int known = Find(other.Id);
        if (known < 0) return; // forgotten before
        // Removed even when play is off, or ContainsCollision would go on reporting a platform
        // that the player has left.
        _currentCollisions.RemoveAt(known);
        if (Play.IsOn) Raise(other, Touch.Exit);
    }

    /// <summary>
    /// The two kinds with a force read it from the platform at each touch, so a listener gets the
    /// value of that moment.
    /// </summary>
    void Raise(Collider platform, Touch touch)
    {
        switch (platform.Object.Tag)
        {
            case Platform: Of(touch, OnPlatformCollisionEnter, OnPlatformCollisionStay, OnPlatformCollisionExit).Raise(); break;
            case BhopPlatform: Of(touch, OnBhopPlatformCollisionEnter, OnBhopPlatformCollisionStay, OnBhopPlatformCollisionExit).Raise(); break;
            case ExtraSpeedPlatform:
                Of(touch, OnAccelerationPlatformCollisionEnter, OnAccelerationPlatformCollisionStay, OnAccelerationPlatformCollisionExit)
                    .Raise();
                break;
            case BhopPlatformMegaJump:
                Of(touch, OnBhopMegaJumpPlatformCollisionEnter, OnBhopMegaJumpPlatformCollisionStay, OnBhopMegaJumpPlatformCollisionExit)
                    .Raise(Force(platform));
                break;
            case BhopAccelerationJumpPlatform:
                Of(
                    touch, OnBhopAccelerationPlatformCollisionEnter,
                    OnBhopAccelerationPlatformCollisionStay, OnBhopAccelerationPlatformCollisionExit)
                    .Raise(Force(platform));
                break;
        }
    }

    /// <summary>
    /// Whatever is neither enter nor stay counts as an exit. T lets plain events and those with a
    /// force share the choice.
    /// </summary>
    static T Of<T>(Touch touch, T enter, T stay, T exit) => touch switch { Touch.Enter => enter, Touch.Stay => stay, _ => exit };

    /// <summary>
    /// Mega jump and bhop acceleration platforms must bear a CustomForceValuePlatform; without it
    /// this throws.
    /// </summary>
    static float Force(Collider platform) => platform.Get<CustomForceValuePlatform>()!.GetForce;
}
