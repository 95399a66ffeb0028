namespace Brelvo.Game.Hud.Indicators;

/// <summary>Also shows how far the jump has reloaded, and the short moment in which it carries much further.</summary>
public sealed class JumpButton : JumpForceIndicator
{
    const float Leap = .2f, Seconds = .2f;

    public required IGauge _progressFill { get; init; }
    public required SceneObject _fastJumpState { get; init; }

    SoftGauge? _charge;

    protected override void OnAwake()
    {
        base.OnAwake();
        _charge = new(_progressFill, Seconds);
        Listen(GameEventsManager.OnJumpProgressUpdate, JumpProgressUpdate);
    }

    public void JumpProgressUpdate(float progress, bool canFastJump)
    {
        _fastJumpState.SetActive(canFastJump);
        if (progress > _charge!.Value + Leap) _charge.Glide(progress, this); else _charge.Set(progress);
    }
}
