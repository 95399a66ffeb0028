namespace Brelvo.Game.App.Settings;

/// <summary>How the player steers: he runs by himself where he looks, by an on-screen stick, or by keys.</summary>
public enum ControlType { Default, Joystick, WASD }

/// <summary>Says which control scheme is in force, and when it changes.</summary>
public static class PlayerControlSettingsManager
{
    public static readonly GameEvent OnChangedControlType = new();

    public static ControlType GetCurrentControlType() => (ControlType)SaveSettingsValues.CONTROL_TYPE is var type && Enum.IsDefined(type)
        ? type : throw new InvalidOperationException("Control type is not defined!");

    /// <summary>Whoever calls this has stored the choice already.</summary>
    public static void ChangeControlType(int id) => OnChangedControlType.Raise();
}
