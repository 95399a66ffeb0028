using Brelvo.Game.Level;

namespace Brelvo.Game.Player;

/// <summary>Speed to hear: the wind, which opens in the air, and the ramp that sings below the player. And the jump, when it is back.</summary>
public sealed class SpeedSounds : Component
{
    /// <summary>How fast the wind opens after the last touch, and how fast the ramp answers to a lean.</summary>
    const float Opening = 6, Leaning = 10;
    /// <summary>Who presses into a ramp this fast, in metres a second, leans with all his weight.</summary>
    const float HardestLean = 6;
    /// <summary>So far below the player's feet the ramp sounds: near enough to tell on which side it is.</summary>
    const float Below = 3;

    readonly SteadySound _wind = new("Wind"), _highWind = new("Wind high"), _slide = new("Surf slide");
    readonly SceneObject _ramp;
    Vector3 _push;
    float _air;
    bool _couldJump = true;

    public required PlayerController _playerController { get; init; }

    public SpeedSounds() => _ramp = new("Ramp") { Components = { _slide } };

    protected override void OnAwake()
    {
        Object.Add(_wind);
        Object.Add(_highWind);
        Object.Add(_ramp);
    }

    protected override void OnLateUpdate()
    {
        ref readonly var values = ref _playerController.movementValues;
        float speed = Play.IsOn || Play.IsWatching ? values.metersPerSecond : 0;
        bool slides = _playerController.GetPlayerStateID() is PlayerStateID.SurfingState or PlayerStateID.ExtraSurfingState or PlayerStateID.WallSurfing;

        _air += ((slides ? 0 : 1) - _air) * Share(Opening);
        (_wind["speed"], _wind["air"]) = (speed, _air);
        (_highWind["speed"], _highWind["air"]) = (speed, _air);

        // What a surface takes from the way that the player wants to go: it pushes him off.
        _push += (_playerController.motor.Velocity - values.lastActiveVelocity - _push) * Share(Leaning);
        float lean = _push.Length();
        if (lean > .01f) _ramp.Position = Object.Position - _push / lean * Below;
        (_slide["speed"], _slide["lean"]) = (slides ? speed : 0, lean / HardestLean);

        if (values.canJump && !_couldJump && Play.IsOn) Sounds.Play("Jump ready");
        _couldJump = values.canJump;
    }

    /// <summary>The part of a way that is made in this frame, so that frames of any length lead to the same place.</summary>
    static float Share(float rate) => 1 - MathF.Exp(-rate * Clock.Delta);
}
