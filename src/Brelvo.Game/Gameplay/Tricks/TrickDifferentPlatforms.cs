/*
 * Each landing reported by the PlayerTrigger goes to Land, which lets AddTouched put the touched
 * pads into a set of ids and judges by how much the set has grown.
 */
using Brelvo.Game.Player;

namespace Brelvo.Game.Gameplay.Tricks;

/// <summary>Bounces on pads where the player hasn't been in this run. A bounce on an old one breaks the chain.</summary>
public sealed class TrickDifferentPlatforms : Trick
{
    static readonly string[] Pads = [PlayerTrigger.BhopPlatform, PlayerTrigger.BhopAccelerationJumpPlatform, PlayerTrigger.BhopPlatformMegaJump];

    public int _countDifferentPlatformsForComplete;

    /// <summary>
    /// Emptied only by a restart, so pads stay old even after the chain is lost.
    /// </summary>
    readonly HashSet<int> _lastBhopCollidersId = [];
    PlayerTrigger? _playerTrigger;
    int _countDifferentPlatforms;

    public override void Initialize(PlayerController playerController)
    {
        base.Initialize(playerController);
        Listen(GameEventsManager.OnRestart, _lastBhopCollidersId.Clear);
        _playerTrigger = playerController.Object.Find<PlayerTrigger>();
        if (_playerTrigger == null) return;
        Listen(_playerTrigger.OnBhopPlatformCollisionEnter, Land);
        Listen(_playerTrigger.OnBhopMegaJumpPlatformCollisionEnter, _ => Land());
        Listen(_playerTrigger.OnBhopAccelerationPlatformCollisionEnter, _ => Land());
    }

    void Land()
    {
        int known = _lastBhopCollidersId.Count;
        _playerTrigger!.AddTouched(_lastBhopCollidersId, Pads);
        _countDifferentPlatforms += _lastBhopCollidersId.Count - known;
        if (_lastBhopCollidersId.Count == known) LoseTrick();
        // With 3 needed, the third new pad completes the trick, and CompleteTrick sets the count
        // back to 0 through LoseTrick. The sixth continues the chain; continuing resets nothing,
        // so the seventh and eighth each continue it too.
        if (_countDifferentPlatforms >= _countDifferentPlatformsForComplete) Credit();
    }

    public override void LoseTrick()
    {
        base.LoseTrick();
        _countDifferentPlatforms = 0;
    }
}
