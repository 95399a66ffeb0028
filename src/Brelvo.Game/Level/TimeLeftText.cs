namespace Brelvo.Game.Level;

/// <summary>Lets the label that it sits on show the level time.</summary>
public sealed class TimeLeftText : Component
{
    protected override void OnEnable()
    {
        Listen(LevelController.OnTimePassedUpdate, UpdateTimePassedText);
        UpdateTimePassedText(LevelController.InstanceOrNone?.GetGameData().GetLevelTimePassed() ?? 0);
    }

    public void UpdateTimePassedText(float seconds) => AbbrevationUtility.WriteTime((Label)Object, seconds);
}
