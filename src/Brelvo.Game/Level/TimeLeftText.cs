namespace Brelvo.Game.Level;

/// <summary>Lets the label that it sits on show the level time.</summary>
public sealed class TimeLeftText : Component
{
    // Not only while the clock runs: a new attempt puts it back, a lesson puts it forward.
    protected override void OnUpdate()
    {
        if (LevelController.InstanceOrNone is { } level) UpdateTimePassedText(level.GetGameData().GetLevelTimePassed());
    }

    public void UpdateTimePassedText(float seconds) => AbbrevationUtility.WriteTime((Label)Object, seconds);
}
