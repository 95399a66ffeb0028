namespace Brelvo.Game.Gameplay.Tricks;

/// <summary>Turns the view a full circle at speed, either way. It never continues: each circle is a trick of its own.</summary>
public sealed class Trick360 : Trick
{
    /// <summary>Seconds for the whole circle.</summary>
    public float _maxTimeFor360;
    public float _minSpeed = 10;
    public float _delayBeforeNextTrick;

    float _angleSum, _lastAngle, _time, _sinceTrick;

    public override void UpdateTrickState()
    {
        float angle = Compass.Of(Controller.camera.Object.Forward), turn = Compass.Wrap(angle - _lastAngle);
        _lastAngle = angle;
        _sinceTrick += Clock.Delta;
        _time += Clock.Delta;
        if (Speed >= _minSpeed) _angleSum += turn;
        // Who is slower than a circle in time begins anew, so that it doesn't matter when one starts to turn.
        if (_sinceTrick < _delayBeforeNextTrick || MathF.Abs(_angleSum) < 360 * _time / _maxTimeFor360) LoseTrick();
        if (MathF.Abs(_angleSum) < 360) return;
        _sinceTrick = 0;
        CompleteTrick();
        LoseTrick();
    }

    public override void LoseTrick()
    {
        base.LoseTrick();
        _angleSum = _time = 0;
    }
}
