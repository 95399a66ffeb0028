using Brelvo.Game.Level;
using Brelvo.Game.Player;

namespace Brelvo.Game.Hub;

/// <summary>
/// The harbour has edges, and players run by themselves. So whoever has just been set down there waits until he steers: looks
/// about, moves or jumps.
/// </summary>
public sealed class Mooring : Component
{
    const float SteeringDegrees = .5f;

    Vector3 _look;
    bool _holds;

    static PlayerController? Player => LevelController.InstanceOrNone?.GetPlayerController() as PlayerController;

    protected override void OnEnable()
    {
        Listen(GameEventsManager.OnStageInstantiated, Hold, Turn.Service);
        Listen(GameEventsManager.OnRestart, Hold, Turn.Service);
        Listen(ReturnNet.OnCaught, Hold);
        Listen(PlayerInput.OnJump, LetGo);
    }

    void Hold()
    {
        _holds = true;
        _look = default;
    }

    void LetGo()
    {
        if (!_holds) return;
        _holds = false;
        Player?.SetStartSpeed();
    }

    protected override void OnFixedStep()
    {
        if (!_holds || !Play.IsOn || Player is not { } player) return;
        var look = player.camera.Object.Forward;
        if (_look == default) _look = look;
        if (Vector3.Dot(_look, look) < MathF.Cos(SteeringDegrees * MathF.PI / 180)) { LetGo(); return; }
        player.ResetMovementElements();
        player.SetCurrentSpeed(0);
    }
}
