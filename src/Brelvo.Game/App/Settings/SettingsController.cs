/*
 * Takes the effects profile that the stored graphics type numbers, fits it to the device, lets
 * PostProcessingSettings remove what the player switched off, and raises the result for the
 * listeners. SettingChanges calls this through Instance after it has stored a change. The two
 * vibrations depend on the player's setting as well.
 */
namespace Brelvo.Game.App.Settings;

/// <summary>Brings the graphics setting to the cameras.</summary>
public sealed class SettingsController : MonoSingleton<SettingsController>
{
    /// <summary>The profile of the graphics setting; none switches the effects off.</summary>
    public static readonly GameEvent<PostEffects?> OnUpdatePostProcessVolume = new();

    const int TransitionVibrationTime = 50, LoseVibrationTime = 100; // milliseconds

    readonly PostEffects[] _postProcessingProfiles = DataFile.Read<PostEffects[]>("settings/graphics.jsonc");

    public void UpdatePostProcessingVolume()
    {
        int chosen = SaveSettingsValues.GRAPHICS_TYPE;
        bool exists = chosen >= 0 && chosen < _postProcessingProfiles.Length;
        if (!exists) SaveSettingsValues.GRAPHICS_TYPE = 1;
        OnUpdatePostProcessVolume.Raise(exists ? PostProcessingSettings.Of(ForThisComputer(_postProcessingProfiles[chosen])) : null);
    }

    /// <summary>
    /// The copy made by with leaves the loaded profile as it was. Scaled in place, a scale of 1 on
    /// a device with .5 would be .5 after one update and .25 after the next.
    /// </summary>
    static PostEffects ForThisComputer(PostEffects profile) => profile with { Scale = profile.Scale * DevicePower.Current.PictureScale };

    public void PlayerTransitionVibration() { if (SaveSettingsValues.VIBRATION) Vibration.Vibrate(TransitionVibrationTime); }
    public void PlayerLoseVibration() { if (SaveSettingsValues.VIBRATION) Vibration.Vibrate(LoseVibrationTime); }
}
