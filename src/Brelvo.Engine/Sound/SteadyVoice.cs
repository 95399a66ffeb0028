using Brelvo.Engine.Sound.Signal;

namespace Brelvo.Engine.Sound;

/// <summary>
/// What the speakers play of a steady sound. The game sets what it wants once a frame; this follows so smoothly that nobody
/// hears the frames, however many there are.
/// </summary>
sealed class SteadyVoice(Take take)
{
    /// <summary>The share of the way that is made in each block: most of it in a twentieth of a second.</summary>
    const float Glide = .06f;
    const float Unheard = .0001f;

    readonly Veil _veil = new();
    double _at = Random.Shared.NextDouble() * take.Length; // two of a kind never sound in step
    float _left, _right, _pitch, _open;

    /// <summary>How loud each ear is to hear it, how much faster than recorded it plays, and how bright it is, 0 to 1.</summary>
    public float Left, Right, Pitch = 1, Open = 1;
    public bool IsEnding;

    /// <param name="own">Room to work in.</param>
    /// <returns>False when it is over.</returns>
    public bool Play(Clip block, Clip own, float volume)
    {
        float left = IsEnding ? 0 : Left * volume, right = IsEnding ? 0 : Right * volume;
        if (_left + _right + left + right < Unheard)
        {
            (_left, _right, _pitch, _open) = (0, 0, Pitch, Open);
            return !IsEnding;
        }
        (left, right) = (_left + (left - _left) * Glide, _right + (right - _right) * Glide);
        _pitch += (Pitch - _pitch) * Glide;
        _open += (Open - _open) * Glide;

        _at = take.PlayRound(own.Left, own.Right, _at, _pitch);
        _veil.Run(own.Left, own.Right, _open);
        Mix.Add(block.Left, own.Left, _left, left);
        Mix.Add(block.Right, own.Right, _right, right);
        (_left, _right) = (left, right);
        return true;
    }
}
