/*
 * Turns the player's present place, look and stage into a sample, and appends it to the shared
 * record of the current attempt, which a ghost copies once that attempt is lost.
 */
namespace Brelvo.Game.Gameplay.Ghosts;

/// <summary>Takes samples of the player.</summary>
public sealed class GhostsRecordController(GhostsRecordingData recordingData)
{
    public void RecordLoserData()
    {
        if (recordingData.PlayerTransform.OrNone() == null || recordingData.RotateTransform.OrNone() == null)
        {
            Log.Error("Player transform is not assigned! RecordLoserData");
            return;
        }
        recordingData.CurrentLoseRecordingData.Add(RecordTimeState(recordingData.LoserGhostsUpdateInterval));
    }

    /// <summary>
    /// Both objects must be present; RecordLoserData checks that before it calls.
    /// </summary>
    public GhostPlayer.GhostPlayerTimeState RecordTimeState(float timeInterval) => new()
    {
        timeInterval = timeInterval,
        position = recordingData.PlayerTransform!.Position,
        rotation = recordingData.RotateTransform!.Rotation,
        stageNumber = recordingData.CurrentStage,
    };
}
