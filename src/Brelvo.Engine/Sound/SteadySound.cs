using Brelvo.Engine.Drawing;
using Brelvo.Engine.Objects;
using Brelvo.Engine.Sound.Recipes;
using Brelvo.Engine.Time;

namespace Brelvo.Engine.Sound;

/// <summary>
/// A sound without end that its object makes: wind, a hum. It follows what happens. Whoever knows sets the values that
/// "follow" names in the sound's recipe, and how far away it is and how fast it comes nearer it notices itself.
/// </summary>
public class SteadySound(string name) : Component
{
    /// <summary>Nearer than this it no longer moves from one ear to the other.</summary>
    const float Beside = 2;

    readonly Dictionary<string, float> _values = [];
    SoundRecipe? _recipe;
    SteadyVoice? _voice;
    float _distance;

    /// <summary>While this is false it is silent, and waits.</summary>
    protected virtual bool IsHeard => true;

    /// <summary>For example <c>wind["speed"] = 40</c>. What the recipe doesn't follow changes nothing.</summary>
    public float this[string what] { set => _values[what] = value; }

    protected override void OnEnable()
    {
        if (!Speakers.Exist || Sounds.Find(name) is not { } group) return;
        _recipe = group.Recipe;
        _voice = new(group.Next());
        Speakers.Mixer.Begin(_voice);
    }

    protected override void OnDisable()
    {
        _voice?.IsEnding = true;
        _voice = null;
    }

    protected override void OnLateUpdate()
    {
        if (_voice == null) return;
        float side = Camera.Main is { } ear ? Notice(ear.Object) : 0;
        var (volume, pitch, open) = (IsHeard ? 1f : 0, 1f, 1f);
        foreach (var (what, response) in _recipe!.Follow)
        {
            float value = _values.GetValueOrDefault(what);
            volume *= response.Volume.At(value);
            pitch *= response.Pitch.At(value);
            open *= response.Open.At(value);
        }
        (_voice.Left, _voice.Right) = (volume * MathF.Min(1, 1 - side), volume * MathF.Min(1, 1 + side));
        (_voice.Pitch, _voice.Open) = (pitch, open);
    }

    /// <returns>How far on the right it is heard, -1 to 1.</returns>
    float Notice(SceneObject ear)
    {
        var way = Object.Position - ear.Position;
        float distance = way.Length();
        if (Clock.Delta > 0) this["approach"] = (_distance - distance) / Clock.Delta;
        this["distance"] = _distance = distance;
        return Sounds.Side(way, ear, MathF.Max(distance, Beside));
    }
}
