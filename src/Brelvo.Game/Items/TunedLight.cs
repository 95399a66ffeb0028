using static Brelvo.Game.Core.Saves.SaveSettingsValues;
using Settings = Brelvo.Game.Items.SkinInfo.AnimatedShaderSettings;

namespace Brelvo.Game.Items;

/// <summary>What the player may tune of the light that runs over a skin.</summary>
public enum LightValue { Brightness, Speed, Intensity, Color, Trigger }

/// <summary>
/// The light that runs over a skin, as one wearer has it: five values on his own material. The player's own are kept in the save.
/// Items and patterns work alike, each under a number of its own.
/// </summary>
/// <param name="savedAs">The number in the save.</param>
public sealed class TunedLight(Settings settings, int savedAs, Material material)
{
    public static readonly LightValue[] Values = Enum.GetValues<LightValue>();

    const float On = .99f;

    /// <summary>As the designers had it.</summary>
    readonly float[] _authored = [.. Values.Select(v => Read(settings, material, v))];

    public Material Material => material;

    /// <summary>A skin has only the values whose names its designer gave.</summary>
    public bool Has(LightValue value) => Names(settings, value)[0] != "";

    public float this[LightValue value] => Read(settings, material, value);

    public (float Least, float Most) Bounds(LightValue value) => value switch
    {
        LightValue.Brightness => (settings.MinBrightness, settings.MaxBrightness),
        LightValue.Speed => (settings.MinSpeed, settings.MaxSpeed),
        LightValue.Intensity => (Math.Max(settings.MinIntensity, 1), Math.Max(settings.MaxIntensity, 1)),
        LightValue.Color => (settings.MinColor, settings.MaxColor),
        _ => (0, 1),
    };

    /// <param name="save">For the player's own skins. Who asks for it saves the file.</param>
    public void Change(LightValue value, float wanted, bool save)
    {
        if (!Has(value)) return;
        var (least, most) = Bounds(value);
        float now = Math.Clamp(value switch { LightValue.Intensity => (int)wanted, LightValue.Trigger => wanted > On ? 1 : 0, _ => wanted }, least, most);
        foreach (string name in Names(settings, value))
            if (!material.Has(name)) Log.Error($"shader value is not available! {material.Name} has no {name}");
            else if (value == LightValue.Intensity) material.Set(name, new Vector4(now));
            else material.Set(name, now);
        if (!save) return;
        if (value == LightValue.Trigger) _ANIMATED_SHADERS_TRIGGER[savedAs] = now > 0;
        else Saved(value)[savedAs] = now;
    }

    /// <summary>As the player left it. What he never touched is noted as the designers had it.</summary>
    public void ApplySaved()
    {
        foreach (var value in Values) Change(value, Kept(value) ?? _authored[(int)value], true);
    }

    /// <summary>As another player has it; its colour isn't told.</summary>
    public void Apply(ShaderSettingsSendValues values)
    {
        Change(LightValue.Brightness, values.Brightness, false);
        Change(LightValue.Speed, values.Speed, false);
        Change(LightValue.Intensity, values.Intensity, false);
        Change(LightValue.Trigger, values.Trigger ? 1 : 0, false);
    }

    public void Reset()
    {
        foreach (var value in Values) Change(value, _authored[(int)value], true);
    }

    float? Kept(LightValue value) => value == LightValue.Trigger
        ? _ANIMATED_SHADERS_TRIGGER.TryGetValue(savedAs, out bool isOn) ? isOn ? 1 : 0 : null
        : Saved(value).TryGetValue(savedAs, out float kept) ? kept : null;

    static Dictionary<int, float> Saved(LightValue value) => value switch
    {
        LightValue.Brightness => _ANIMATED_SHADERS_BRIGHTNESS,
        LightValue.Speed => _ANIMATED_SHADERS_SPEED,
        LightValue.Intensity => _ANIMATED_SHADERS_TEXTURE_INTENSITY,
        _ => _ANIMATED_SHADERS_COLOR,
    };

    static string[] Names(Settings settings, LightValue value) => value switch
    {
        LightValue.Brightness => [settings.AnimatedTexBrightness],
        LightValue.Speed => [settings.ScrollXSpeed, settings.ScrollYSpeed],
        LightValue.Intensity => [settings.AnimatedTex],
        LightValue.Color => [settings.AnimatedTexColor],
        _ => [settings.TriggerParameter],
    };

    static float Read(Settings settings, Material material, LightValue value) => material.GetNumber(Names(settings, value)[0]);
}
