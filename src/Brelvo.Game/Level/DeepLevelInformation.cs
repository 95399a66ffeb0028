using Brelvo.Game.Gameplay.Ghosts;
using Brelvo.Game.Player;

namespace Brelvo.Game.Level;

/// <summary>What is needed only of a level that is played or shown closely.</summary>
/// <param name="PlayerSettings">How the player moves there.</param>
/// <param name="BestResultDeveloperTimePosition">The designers' best run; empty while there is none.</param>
public sealed record DeepLevelInformation(LevelPlayerSettings PlayerSettings, List<GhostPlayer.GhostPlayerTimeState> BestResultDeveloperTimePosition)
{
    const double ShortestRecord = 10;

    /// <summary>Writes down the designers' new best run, unless it is too short to be one.</summary>
    public static bool SetNewBestDeveloperRecordData(string levelName, IReadOnlyList<GhostPlayer.GhostPlayerTimeState> record)
    {
        bool isWhole = record.Sum(sample => sample.timeInterval) >= ShortestRecord;
        if (isWhole) GhostRecord.Write(levelName, record);
        else Log.Error("Developer record data is less then 10 seconds!");
        return isWhole;
    }
}
