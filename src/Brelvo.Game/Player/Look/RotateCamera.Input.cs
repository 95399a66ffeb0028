using Brelvo.Game.Level;

namespace Brelvo.Game.Player.Look;

/// <summary>From a hand's movement to a turn of the view.</summary>
public sealed partial class RotateCamera
{
    /// <summary>Degrees at a look scale of 1: for one count of the mouse, and for a second of a stick fully tilted.</summary>
    const float MouseTurn = .3f, StickTurn = 800;
    /// <summary>The height of the screen for which these two are set; they turn the same in a window of any size.</summary>
    const float SetFor = 1080;

    float _rotationSpeed = 1, _rotateHorizontalDistance;
    Quaternion _lastDistance = Quaternion.Identity;
    int _lookedIn;

    /// <summary>A finger's way counts by the size of the screen.</summary>
    static float LookScale(float screen) => (SaveSettingsValues.SENSITIVITY + .17f) / 1.35f * 1850 / screen;

    // The scale counts twice, for the way of the hand and for the turn: the slider reaches from very calm to very quick.
    static float Turned(float degrees) => degrees * LookScale(SetFor) * LookScale(SetFor);

    /// <summary>How far the view turns for one count of the mouse.</summary>
    public static float DegreesPerMouseCount => Turned(MouseTurn);

    // A frame's steps already go where the player looks in it. So a run is the same however many frames are drawn.
    protected override void OnFixedStep() => Look();

    void Look()
    {
        if (_lookedIn == Clock.Frame || !_mainCamera.Enabled || !_canGameplay) return;
        _lookedIn = Clock.Frame;
        if (Play.IsOn && _canRotate) HandleLook();
    }

    protected override void OnLateUpdate()
    {
        if (!_mainCamera.Enabled || !_canGameplay) return;
        Look();
        GameEventsManager.OnUpdateCameraRotateHorizontalDistance(_rotateHorizontalDistance);
        _rotateHorizontalDistance = 0;
    }

    void HandleLook()
    {
        _rotationSpeed = LookScale(MathF.Min(Screen.Width, Screen.Height));
        // A mouse that rests is still the device in hand.
        if (_input.Player.Look.Device is { } device) IsMouseOrGamepadLook = device is Device.Mouse or Device.Gamepad;
        var turn = IsMouseOrGamepadLook ? ReadDevice() : default;
        if (!ReadTouches(out var touched)) return;
        MeasureTurn();
        turn += touched;
        if (SaveSettingsValues.INVERT_CONTROL) turn.Y = -turn.Y;
        if (turn != default) Turn(_yaw + turn.X, _targetVerticalAngle - turn.Y);
    }

    /// <summary>Degrees. The mouse says how far it went, whatever time that took; a stick says how fast to turn, finely near its middle.</summary>
    Vector2 ReadDevice()
    {
        var moved = _input.Player.Look.Value;
        return _input.Player.Look.Device == Device.Gamepad ? moved * moved.Length() * Turned(StickTurn) * Clock.RealDelta : moved * DegreesPerMouseCount;
    }

    /// <returns>False when the last finger has just left: the view stays as it is.</returns>
    bool ReadTouches(out Vector2 turn)
    {
        turn = default;
        var touches = Touches.Active;
        foreach (ref readonly var touch in touches)
        {
            if (touch.Phase == TouchPhase.Began) continue;
            if (touch.Phase == TouchPhase.Ended && touches.Length == 1) return false;
            // The left half belongs to the stick.
            bool steers = touch.Start.X < Screen.Width * .5f && PlayerControlSettingsManager.GetCurrentControlType() == ControlType.Joystick;
            if (!IsMouseOrGamepadLook && !steers) turn += touch.Delta * new Vector2(1, -1) * _rotationSpeed * _rotationSpeed;
        }
        return true;
    }

    void MeasureTurn()
    {
        var now = Object.LocalRotation;
        float likeness = MathF.Min(MathF.Abs(Quaternion.Dot(now, _lastDistance)), 1);
        _rotateHorizontalDistance = MathF.Abs(MathF.IEEERemainder(Heading(now) - Heading(_lastDistance), 360));
        GameEventsManager.OnUpdateCameraRotateDistance(likeness > 1 - 1e-6f ? 0 : 2 * MathF.Acos(likeness) * 57.29578f);
        _lastDistance = now;
    }

    static float Heading(Quaternion rotation) => Compass.Of(Vector3.Transform(Vector3.UnitZ, rotation));
}
