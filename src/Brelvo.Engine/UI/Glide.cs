using Brelvo.Engine.Time;

namespace Brelvo.Engine.UI;

/// <summary>A value between 0 and 1 that goes to its goal in a given time. Asked at every drawing, it needs no care in between.</summary>
struct Glide
{
    float _value;
    double _asked;

    public float Toward(bool on, float seconds)
    {
        float step = (float)(Clock.RealNow - _asked) / seconds;
        _asked = Clock.RealNow;
        return _value = Math.Clamp(_value + (on ? step : -step), 0, 1);
    }
}
