namespace Brelvo.Game.App.Settings;

/// <summary>How the player steers: he runs by himself where he looks, by an on-screen stick, or by keys.</summary>
public enum ControlType { Default, Joystick, WASD }

/// <summary>Says which control scheme is in force, and when it changes.</summary>
public static class PlayerControlSettingsManager
{
    public static readonly GameEvent OnChangedControlType = new();

    public static ControlType GetCurrentControlType() => (ControlType)SaveSettingsValues.CONTROL_TYPE is var type && Enum.IsDefined(type)
        ? type : throw new InvalidOperationException("Control type is not defined!");

    /// <summary>Keeps the choice and tells everybody. Desktops steer by default or by keys, phones by default or with the stick on the screen.</summary>
    public static void SetControlType(int id)
    {
        var other = BuildPlatform.IsDesktop ? ControlType.WASD : ControlType.Joystick;
        if (id != (int)ControlType.Default && id != (int)other)
        {
            Log.Error($"ID isnt correct! {id}");
            id = (int)ControlType.Default;
        }
        SaveSettingsValues.CONTROL_TYPE = id;
        ChangeControlType(id);
    }

    /// <summary>The same without a word when the stored scheme belongs to the other kind of machine.</summary>
    public static void ApplyStoredControlType()
    {
        int foreign = (int)(BuildPlatform.IsDesktop ? ControlType.Joystick : ControlType.WASD);
        SetControlType(SaveSettingsValues.CONTROL_TYPE == foreign ? (int)ControlType.Default : SaveSettingsValues.CONTROL_TYPE);
    }

    /// <summary>Whoever calls this has stored the choice already.</summary>
    public static void ChangeControlType(int id) => OnChangedControlType.Raise();
}
