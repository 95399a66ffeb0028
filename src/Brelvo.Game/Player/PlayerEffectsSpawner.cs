/*
 * Plays one of two effects at each OnJumped of the Player it finds on start, chosen by whether the
 * jump was fast; without a Player it stays idle.
 */
namespace Brelvo.Game.Player;

/// <summary>Light under the player's feet when he jumps.</summary>
public sealed class PlayerEffectsSpawner : Component
{
    public required PlayerEffect _jumpEffect { get; init; }
    public required PlayerEffect _fastJumpEffect { get; init; }

    readonly LocalAssetLoader _localAssetLoader = new();

    protected override void OnStart()
    {
        if (Get<Player>() is { } player) Listen(player.OnJumped, fast => Run(life => (fast ? _fastJumpEffect : _jumpEffect).Play(_localAssetLoader, life)));
    }
}
