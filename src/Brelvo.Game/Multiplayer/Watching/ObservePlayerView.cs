/*
 * Builds the display for watching another racer and keeps its bar up to date. OnAwake ties the
 * bar's buttons to ObservePlayer, which does the switching; OnUpdate then reads the watched player
 * from the room each frame and fills the bar again only when something in _shown has changed.
 */
using Brelvo.Game.Level;
using Brelvo.Game.Multiplayer.Racers;
using Brelvo.Game.Multiplayer.Windows;

namespace Brelvo.Game.Multiplayer.Watching;

/// <summary>The display while somebody else's run is seen, in place of the player's own.</summary>
public sealed class ObservePlayerView : Component
{
    /// <summary>Of the display.</summary>
    public const string Section = "Observe";

    readonly WatchBar _bar = new() { Place = new(Anchor.Bottom, 0, -Theme.Space.X8) };
    (NetworkPlayer Player, int Stage, int Watchers) _shown;

    static MultiplayerController Room => MultiplayerController.Instance!;

    public static Layer Build() => new()
    {
        Place = Anchor.Fill, ActiveSelf = false, Components = { new ObservePlayerView() },
        Children =
        {
            new Column { Place = new(Anchor.TopLeft, 32, 92), Gap = Theme.Space.X2, Across = Align.Start, Components = { new PlayersListUI() } },
            new RaceClock { Place = new(Anchor.Top, 246, 24) },
        },
    };

    protected override void OnAwake()
    {
        Object.Add(_bar);
        _bar.OnLeave = () => Logic.CancelObserve();
        _bar.Next.OnClick = () => Logic.ObserveNextPlayer();
        _bar.Previous.OnClick = () => Logic.ObservePreviousPlayer();
    }

    static ObservePlayer Logic => Scenes.Find<ObservePlayer>()!;

    protected override void OnUpdate()
    {
        if (Room.ObservePlayer is not { } player) return;
        foreach (var button in (ReadOnlySpan<Button>)[_bar.Next, _bar.Previous])
        {
            // With two in the room there is only the watched one and this computer's player, so
            // nobody to step to. Both settings stand before the comparison below, as _shown holds
            // neither of them.
            button.SetActive(Room.NetworkPlayersList.Count > 2);
            button.Interactable = Room.CanObserve;
        }
        var now = (player, player.PlayerLevelInformation.NetworkStageNumber, player.State.ObserversCount);
        if (now == _shown) return;
        _shown = now;
        var items = player.PlayerInventory;
        // ObservePlayer has added this computer's player to the watchers, so he is taken off: of
        // 3, the bar is told 2.
        _bar.Show(
            RacerView.Of(player), Play.Run!.GetAllStagesCount(), player.State.ObserversCount - 1,
            (items.BuffWeapon, items.WeaponBuffLvl), (items.BuffHands, items.HandsBuffLvl));
    }
}
