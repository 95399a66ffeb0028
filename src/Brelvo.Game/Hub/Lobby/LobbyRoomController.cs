using Brelvo.Game.Hub.Look;
using Brelvo.Game.MiniGames;

namespace Brelvo.Game.Hub.Lobby;

/// <summary>
/// The balcony from which the menu looks at the harbour. Its showcases tell about the player, or about another one whose room is
/// visited; each opens with its board in the harbour.
/// </summary>
public sealed class LobbyRoomController : Component
{
    readonly List<(LobbyProfile.Stat[] Shows, SceneObject Frame)> _showcases = [];
    LobbyProfile? _shown;

    public static SceneObject Build()
    {
        var room = HubLobby.Build();
        room.LocalPosition = HubPlan.FromQuay(HubZones.All.Lobby.Stands);
        room.Add(new LobbyRoomController());
        return room;
    }

    /// <summary>Where the menu's camera stands, and what it looks at.</summary>
    public static Vector3 Eye => HubPlan.FromQuay(HubZones.All.Lobby.Stands) + Vector3.UnitY * HubLobby.Eye;
    public static Vector3 LookAt => HubPlan.FromQuay(HubZones.All.Lobby.LooksAt);

    protected override void OnEnable()
    {
        Listen(
            [
                CurrencyWallet.OnCurrencyValueChanged,
                LikesWallet.OnValueChanged,
                ArtifactsController.OnChangeActiveArtifacts,
                MenuEventsManager.OnMenuLoaded,
            ],
            UpdateMine);
        SaveManager.WhenLoaded(this, () => View(LobbyProfile.Mine()));
    }

    // Somebody else's room stays as it is.
    void UpdateMine() { if (_shown is not { IsMine: false }) View(LobbyProfile.Mine()); }

    public void View(LobbyProfile profile)
    {
        _shown = profile;
        var showcases = profile.Showcases;
        for (int i = 0; i < showcases.Length; i++)
        {
            LobbyProfile.Stat[] open = [.. showcases[i].Where(s => profile.IsActiveLobbyUpgrade(s.Type))];
            if (i == _showcases.Count) _showcases.Add((open, Build(i, open)));
            else if (!open.SequenceEqual(_showcases[i].Shows)) // coins come every second
            {
                _showcases[i].Frame.Destroy();
                _showcases[i] = (open, Build(i, open));
            }
        }

        SceneObject Build(int i, LobbyProfile.Stat[] open) =>
            Object.Add(HubLobby.Showcase(i, [.. open.Select(s => HubSigns.Figure(s.Icon, s.Text, isAlone: open.Length == 1, s.Part))]));
    }
}
