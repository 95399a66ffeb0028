namespace Brelvo.Engine.Sound.Signal;

/// <summary>Small, fast random numbers. The same seed always gives the same sound, on every machine.</summary>
struct Dice(uint seed)
{
    uint _state = Scramble(seed);

    /// <summary>From -1 to 1.</summary>
    public float Next()
    {
        _state ^= _state << 13;
        _state ^= _state >> 17;
        _state ^= _state << 5;
        return (int)_state * (1f / int.MaxValue);
    }

    /// <summary>From 0 to 1.</summary>
    public float Unit() => 0.5f + 0.5f * Next();

    /// <summary>Neighbouring seeds must not give similar numbers, or the two ears would hear related noise.</summary>
    static uint Scramble(uint seed)
    {
        seed = (seed ^ seed >> 16) * 0x7FEB352D;
        seed = (seed ^ seed >> 15) * 0x846CA68B;
        return (seed ^ seed >> 16) | 1;
    }

    public static uint Seed(string name)
    {
        uint hash = 2166136261;
        foreach (char letter in name) hash = (hash ^ letter) * 16777619;
        return hash;
    }
}
