using System.Collections;
using Brelvo.Game.Cases;
using Brelvo.Game.Hub.Lobby;
using Brelvo.Game.Multiplayer.Racers;
using Brelvo.Game.Player.FirstPerson;
using Brelvo.Game.World;

namespace Brelvo.Game.Menu;

/// <summary>
/// In the lobby of a race the harbour becomes that of the player who is looked at: his showcases, patterns and colour. When he goes, or
/// the room is left, it is the player's own again.
/// </summary>
public sealed class VisitedHarbour : Component
{
    const float ToDark = .1f, FromDark = .35f, ShortestDark = .08f, LongestDark = 1.5f;

    readonly Flash _flash = new();
    readonly SceneObject _camera;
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
            if (_hands == null) ShowHands();
            Visit(player.IsMine ? null : player);
        });
        Listen(MultiplayerEventsManager.OnNetworkPlayerDespawned, player =>
        {
            if (player == _owner) Visit(null);
            if (player.IsMine) HideHands();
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
        for (float waited = 0; waited < ShortestDark || PatternTexture.IsBeingPainted && waited < LongestDark; waited += Clock.RealDelta) yield return null;
        for (; _flash.Dark > 0; _flash.Dark -= Clock.RealDelta / FromDark) yield return null;
    }

    void Show()
    {
        var (harbour, room) = (MenuPolygonController.Instance!, Scenes.Find<LobbyRoomController>());
        if (_owner.OrNone()?.PlayerLobbyInformation is not { } his)
        {
            room?.View(LobbyProfile.Mine());
            harbour.Wear(PlatformPatterns.EquippedLevelColor, PlatformPatterns.EquipedSurfPlatformPattern, PlatformPatterns.EquipedBhopPlatformPattern);
            return;
        }
        room?.View(his.Profile);
        // He may have patterns of a newer version.
        harbour.Wear(his.LvlColor, PlatformPatterns.GetInfoByID(his.SurfPatternId) ?? PlatformPatterns.EquipedSurfPlatformPattern, PlatformPatterns.GetInfoByID(his.BhopPatternId) ?? PlatformPatterns.EquipedBhopPlatformPattern);
    }

    void ShowHands()
    {
        _hands = new();
        _camera.Add(_hands.Object);
        _camera.Add(new SceneObject("Hands camera") { Components = { FirstPersonRig.Camera() } });
        _hands.Animations.Initialize(null);
        _hands.Hands.SetDefaultItem();
    }

    void HideHands()
    {
        if (_hands == null) return;
        _hands.Object.Destroy();
        _camera.Children[^1].Destroy();
        _hands = null;
    }

    sealed class Flash : Widget
    {
        public float Dark { get; set; }
        public Flash() => (Place, CatchesPointer) = (Anchor.Fill, false);
        protected override void Paint(Painter painter) { if (Dark > 0) painter.Box(new(default, Size), Theme.Surface.Well.Fade(Dark)); }
    }
}
