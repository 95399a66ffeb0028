using Brelvo.Engine.Objects;
using Brelvo.Engine.Sound.Signal;

namespace Brelvo.Engine.Sound;

/// <summary>One sounding of a sound. The game sets what is wanted, the speakers' thread plays towards it.</summary>
sealed class Voice
{
    const float Unheard = -1;

    Take _take = null!;
    int _at;
    float _left, _right;

    public SoundGroup Group { get; private set; } = null!;
    /// <summary>How loud each ear is to hear it.</summary>
    public float Left, Right;
    public float Volume;
    public bool IsPaused, IsEnding;

    /// <summary>Where it comes from: a thing it moves with, a fixed place, or nowhere.</summary>
    public SceneObject? Source;
    public Vector3? Place;

    public void Begin(SoundGroup group, Take take, float volume)
    {
        (Group, _take, Volume, _at) = (group, take, volume, 0);
        (_left, _right) = (Unheard, Unheard);
        (IsPaused, IsEnding) = (false, false);
        (Source, Place) = (null, null);
    }

    /// <returns>False when it is over.</returns>
    public bool Play(Clip block, float volume)
    {
        if (IsPaused || IsEnding) volume = 0;
        float left = Left * volume, right = Right * volume;
        // The first sample comes at full strength: a strike has no time to fade in.
        if (_left == Unheard) (_left, _right) = (left, right);
        if (IsPaused && _left + _right == 0) return !IsEnding;

        int count = Math.Min(Mixer.Block, _take.Length - _at);
        _take.AddTo(block.Left[..count], block.Right[..count], _at, (_left, _right), (left, right));
        _at += count;
        (_left, _right) = (left, right);
        return _at < _take.Length && !IsEnding;
    }
}
