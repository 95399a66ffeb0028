/*
 * Shows the name and price of an upgrade ring while the player runs through it, and opens its
 * window if he slows down in time. Entering a ring stores it with a deadline and fills the words;
 * OnUpdate then watches speed and deadline. The stored ring drives everything: clearing it hides
 * the words and calls off the window.
 */
using Brelvo.Game.Level;
using Brelvo.Game.Player;

namespace Brelvo.Game.Hub.Windows;

/// <summary>
/// No ring stops a runner: its name and price go by. Its window opens for whoever is slow in it, or stops as soon as he has read them.
/// </summary>
public sealed class RingInPassing : Component
{
    /// <summary>Metres a second, and the seconds that the words stay.</summary>
    const float Slow = 10, Staying = 1.8f;

    readonly Row _words = new() { Gap = Theme.Space.X4, Across = Align.Center, Place = new(Anchor.Bottom, 0, -132) };
    readonly Canvas _canvas = new() { ActiveSelf = false, FollowsInterfaceSize = true };
    /// <summary>
    /// The ring still waiting for a decision; null when there is none. Entering another ring
    /// replaces it and starts the time anew.
    /// </summary>
    PolygonUpgradeZone? _ring;
    double _until;

    protected override void OnAwake()
    {
        _canvas.Add(_words);
        Object.Add(_canvas);
    }

    protected override void OnEnable()
    {
        Listen(GameEventsManager.OnUpgradeZoneTriggerEnter, Pass);
        Listen(ReturnNet.OnCaught, () => _ring = null); // he stands again, but not because of the ring
    }

    void Pass(PolygonUpgradeZone ring)
    {
        (_ring, _until) = (ring, Clock.Now + Staying);
        _words.Refill(
        [
            new Label { Text = ring.Info.Name, Style = Theme.Type.Heading, HasShadow = true }, State(ring),
            new Row
            {
                Gap = Theme.Space.X2, Across = Align.Center,
                Children = { new KeyCaps(Key.S), new Label("hub.stop") { Style = Theme.Type.Label, HasShadow = true } },
            },
        ]);
    }

    static Widget State(PolygonUpgradeZone ring)
    {
        var costs = ring.Info.Costs;
        // Owned comes first, then an unmet condition, and only then the price, so no price is
        // shown for what can't be bought yet.
        if (ring.IsUnlocked) return new Icon("check") { IsSmall = true, Tone = Theme.Status.Success };
        if (!ring.CanUnlock)
            return new Row
            {
                Gap = Theme.Space.X1,
                Children =
                {
                    new Icon("lock") { IsSmall = true },
                    new Label { Text = ring.GetConditionToOpenCount(), Style = Theme.Type.Label, HasShadow = true },
                },
            };
        // Prices in items or cases have no single amount to show, so they fall to the general word
        // for a trade.
        return costs.Type switch
        {
            PriceType.SurfCoin => new Amount(CurrencyType.SurfCoin, costs.Value) { IsTooMuch = !costs.CanPay() },
            PriceType.Like => new Amount(CurrencyType.Likes, costs.Value) { IsTooMuch = !costs.CanPay() },
            PriceType.Free => new Label("hub.free") { Style = Theme.Type.Label, HasShadow = true },
            _ => new Label("hub.trade") { Style = Theme.Type.Label, HasShadow = true },
        };
    }

    protected override void OnUpdate()
    {
        // Height is left out, so falling doesn't count as running: a velocity of (6, -20, 6) gives
        // about 8.5, which is below 10 and opens the window.
        if (_ring.OrNone() is { } ring && Play.IsOn && LevelController.InstanceOrNone?.GetPlayerController() is PlayerController player
            && (player.baseVelocity with { Y = 0 }).Length() < Slow)
        {
            // Cleared before opening, or the next update could open a second window for the same
            // ring.
            _ring = null;
            RunWindows.Instance!.Open(new WindowPolygonBuyUpgrade(ring));
        }
        // Checked after the speed, so someone slow enough in the very update in which the time
        // runs out still gets the window.
        if (Clock.Now > _until) _ring = null;
        _canvas.ActiveSelf = _ring != null && Play.IsOn;
    }
}
