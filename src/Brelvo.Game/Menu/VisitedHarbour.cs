using System.Collections;
using Brelvo.Game.Cases;
using Brelvo.Game.Hub.Lobby;
using Brelvo.Game.Multiplayer.Racers;
using Brelvo.Game.Player.FirstPerson;

namespace Brelvo.Game.Menu;

/// <summary>
/// In the lobby of a race the harbour becomes that of the player who is looked at: his showcases, patterns and colour. When he goes, or
/// the room is left, it is the player's own again.
/// </summary>
public sealed class VisitedHarbour : Component
{
    const float ToDark = .1f, FromDark = .35f, ShortestDark = .08f, LongestDark = 1.5f;

    /// <summary>Degrees. So the hand stands between what the lobby's page shows at the left and at the right.</summary>
    const float HandsAside = 9;

    readonly Flash _flash = new();
    readonly SceneObject _camera, _place = new("Hands");
    FirstPersonRig? _hands;
    NetworkPlayer? _owner;
    Routine? _change;

    /// <param name="camera">The eyes that see the harbour.</param>
    public VisitedHarbour(SceneObject camera) => _camera = camera;

    protected override void OnAwake() => Object.Add(new Canvas { Name = "Flash change view", Order = -1, Children = { _flash } });

    protected override void OnEnable()
    {
        Listen(MultiplayerEventsManager.OnClickViewRoom, player =>
        {
            TakeHands();
            _place.SetActive(true);
            Visit(player.IsMine ? null : player);
        });
        Listen(MultiplayerEventsManager.OnNetworkPlayerDespawned, player =>
        {
            if (player == _owner) Visit(null);
            if (player.IsMine) _place.SetActive(false); // the room is left
        });
    }

    /// <param name="owner">Nobody for the player's own.</param>
    void Visit(NetworkPlayer? owner)
    {
        if (owner == _owner) return;
        _owner = owner;
        _change?.Stop();
        _change = Run(Change());
    }

    // Who looks from one to the next sees a short dip. It is longer only while patterns are painted that nobody has seen yet.
    IEnumerator Change()
    {
        for (; _flash.Dark < 1; _flash.Dark += Clock.RealDelta / ToDark) yield return null;
        _flash.Dark = 1;
        Show();
        for (float waited = 0; waited < ShortestDark || Texture.AreBeingPainted && waited < LongestDark; waited += Clock.RealDelta) yield return null;
        for (; _flash.Dark > 0; _flash.Dark -= Clock.RealDelta / FromDark) yield return null;
    }

    void Show()
    {
        var (harbour, room) = (MenuPolygonController.Instance!, Scenes.Find<LobbyRoomController>());
        var (color, surf, bhop) =
            (PlatformPatterns.EquippedLevelColor, PlatformPatterns.EquipedSurfPlatformPattern, PlatformPatterns.EquipedBhopPlatformPattern);
        if (_owner.OrNone()?.PlayerLobbyInformation is { } his)
        {
            room?.View(his.Profile);
            // He may have some of a newer version.
            harbour.Wear(his.LvlColor, PlatformPatterns.GetInfoByID(his.SurfPatternId) ?? surf, PlatformPatterns.GetInfoByID(his.BhopPatternId) ?? bhop);
        }
        else
        {
            room?.View(LobbyProfile.Mine());
            harbour.Wear(color, surf, bhop);
        }
        WearItems();
    }

    void TakeHands()
    {
        if (_hands != null) return;
        _hands = new();
        _place.Children.Add(
        [
            _hands.Object,
            new SceneObject("Hands camera") { LocalRotation = Compass.Turn(HandsAside, 0), Components = { FirstPersonRig.Camera() } },
        ]);
        _camera.Add(_place);
        _hands.Animations.Initialize(null);
        WearItems();
    }

    void WearItems()
    {
        if (_hands == null) return;
        if (_owner.OrNone()?.PlayerInventory is { } his)
        {
            _hands.Hands.SetCustomItem(his.GetEquipedHandsSkinInfo().ID, his.HandsShaderSettings);
            _hands.Animations.SetCustomWeapon(his.GetEquipedWeaponSkinInfo().ID, his.WeaponShaderSettings);
            return;
        }
        _hands.Hands.SetDefaultItem();
        _hands.Animations.SetCurrentKnifeFromSave(); // also when it is the same knife: he had tuned it otherwise
        _hands.Animations.InitializeKnife();
    }

    sealed class Flash : Widget
    {
        public float Dark { get; set; }
        public Flash() => (Place, CatchesPointer) = (Anchor.Fill, false);
        protected override void Paint(Painter painter) { if (Dark > 0) painter.Box(new(default, Size), Theme.Surface.Well.Fade(Dark)); }
    }
}
