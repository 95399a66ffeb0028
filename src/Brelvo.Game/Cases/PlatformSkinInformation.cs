using Brelvo.Game.Items;
using Brelvo.Game.World;

namespace Brelvo.Game.Cases;

/// <summary>A pattern that the player lays on all platforms of its kind. He may tune its light, in each colour apart.</summary>
public sealed class PlatformSkinInformation(PlatformPattern look)
{
    /// <summary>Room for the colours of one pattern in the save. Items have positive numbers, patterns negative ones.</summary>
    const int Colors = 16;

    static Dictionary<string, SkinInfo.AnimatedShaderSettings>? _settings;

    readonly Dictionary<LevelColors, PatternMaterialVariant> _variants = [];

    public int ID => look.Id;
    public string TextNameTranlation => $"patterns.{look.Key}";
    public string ItemName => look.Name;
    public SkinItemRarity SkinItemRarity => look.Rarity;
    public PlatformType PlatformType => look.Type;
    public SkinInfo.AnimatedShaderSettings ShaderSettings
    {
        get
        {
            _settings ??= DataFile.Read<Dictionary<string, SkinInfo.AnimatedShaderSettings>>("look/pattern-light.jsonc");
            return _settings[look.Living == null ? "still" : "living"];
        }
    }

    /// <summary>The number under which the save keeps how the player tuned it in this colour.</summary>
    public int GetColorID(LevelColors color) => -(Colors * ID + (int)color + 1);

    /// <summary>How it looks on platforms of this colour. Where there is no colour, there is no pattern.</summary>
    public PatternMaterialVariant? GetCachedVariant(LevelColors color)
    {
        if (color == LevelColors.None) return null;
        if (_variants.TryGetValue(color, out var variant)) return variant;
        var light = new TunedLight(ShaderSettings, GetColorID(color), look.Material(color).Copy());
        light.ApplySaved();
        return _variants[color] = new(color, light);
    }
}

/// <summary>A pattern in one colour. All platforms that wear it share its material, so they show at once how it is tuned.</summary>
public sealed record PatternMaterialVariant(LevelColors Color, TunedLight Light)
{
    public Material CachedMaterial => Light.Material;
}
