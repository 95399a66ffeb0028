namespace Brelvo.Game.App.Settings;

/// <summary>
/// The player may do without glow or colour grading. Without both the world goes straight to the screen, which costs least, unless he wants
/// smooth edges.
/// </summary>
public static class PostProcessingSettings
{
    static readonly PostEffects Plain = new();

    public static PostEffects? Of(PostEffects profile)
    {
        if (!SaveSettingsValues.BLOOM && !SaveSettingsValues.COLOR_GRADING && !profile.SmoothEdges) return null;
        if (!SaveSettingsValues.BLOOM) profile = profile with { Glow = 0 };
        return SaveSettingsValues.COLOR_GRADING
            ? profile
            : profile with { Contrast = Plain.Contrast, Saturation = Plain.Saturation, Vignette = Plain.Vignette };
    }
}
