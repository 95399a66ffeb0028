namespace Brelvo.Game.Gameplay.Tricks;

/// <summary>Keeps something up for a while.</summary>
public abstract class TimedTrick : Trick
{
    public float _secondsForComplete, _secondsForContinueComplete;

    float _time, _continueTime;

    /// <summary>One more frame of it.</summary>
    private protected void Hold()
    {
        _time += Clock.Delta;
        if (!IsCompleted) { if (_time > _secondsForComplete) CompleteTrick(); }
        else if ((_continueTime += Clock.Delta) > _secondsForContinueComplete)
        {
            _continueTime = 0;
            ContinueCompleteTrick();
        }
    }

    public override void LoseTrick()
    {
        base.LoseTrick();
        _time = _continueTime = 0;
    }
}

/// <summary>Stays faster than others ever are. A slower moment before the trick is done costs nothing.</summary>
public sealed class TrickFastSpeed : TimedTrick
{
    /// <summary>Share of the highest speed.</summary>
    public float _minSpeedInPercentFromMax;

    public override void UpdateTrickState()
    {
        if (Speed > _minSpeedInPercentFromMax * Controller.GetFinalCurrentMaxSpeed()) Hold();
        else if (IsCompleted) LoseTrick();
    }
}

/// <summary>Stays in the air. The time counts from when an ordinary flight would be over.</summary>
public sealed class TrickFly : TimedTrick
{
    /// <summary>Metres below the last surface from which on a flight is a fall.</summary>
    public float _deepest = 30;

    public override void UpdateTrickState()
    {
        ref readonly var values = ref Controller.movementValues;
        bool flies = values._currentTimeInAir > _secondsForComplete && Controller.motor.Position.Y > values.lastPlatformPosition.Y - _deepest;
        if (flies) Hold(); else LoseTrick();
    }
}

/// <summary>Rides ramps for long without slowing down.</summary>
public sealed class TrickLongSurfOnPlatform : TimedTrick
{
    public float _minSpeed;

    public override void UpdateTrickState()
    {
        if (Controller.movementValues.isOnPlatform && Speed > _minSpeed) Hold();
        else if (IsCompleted) LoseTrick();
    }
}
