using Brelvo.Engine.Assets;
using Brelvo.Engine.Sound.Recipes;

namespace Brelvo.Engine.Sound.Band;

/// <summary>Opens tracks, with the beats and figures that they share.</summary>
sealed class MusicBook(SoundBook sounds)
{
    readonly Shared _shared = DataFile.Read<Shared>("music/shared.jsonc");

    /// <summary>A player at the first bar of the track. It never ends.</summary>
    public TrackPlayer Open(string song)
    {
        string file = $"music/{song}.jsonc";
        var track = DataFile.Read<TrackData>(file);
        try { return new TrackPlayer(track, new ScoreWriter(track, _shared).Write(), sounds); }
        catch (Exception error) when (error is FormatException or ArgumentException or KeyNotFoundException)
        {
            throw new InvalidDataException($"{file}: {error.Message}", error);
        }
    }
}

/// <summary>Rhythms that several tracks use.</summary>
sealed record Shared
{
    public Dictionary<string, string> Figures { get; init; } = [];

    /// <summary>For each beat, what every drum plays.</summary>
    public Dictionary<string, Dictionary<string, string>> Beats { get; init; } = [];

    /// <summary>Where the drums stand.</summary>
    public Dictionary<string, Part> Drums { get; init; } = [];
}
