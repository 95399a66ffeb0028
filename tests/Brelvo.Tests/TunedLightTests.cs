/*
 * Checks how TunedLight carries brightness, speed and texture intensity between a material and the
 * saved settings, which are kept under the skin's key, here 7. ApplySaved fills in what is missing
 * and writes to the material, Change saves, and Apply only paints. Surface returns a new material
 * each time, so a value found on a second one must have come from the save or from Apply.
 */
using Brelvo.Game.Items;

namespace Brelvo.Tests;

/// <summary>The light on a skin that the player tunes.</summary>
public class TunedLightTests : Fresh
{
    static readonly SkinInfo.AnimatedShaderSettings Settings = new() { AnimatedTex = "fine", MinIntensity = 0, MaxIntensity = 4 };

    static Material Surface()
    {
        var material = new Material(new("skin"));
        material.Set("_AnimatedTexBrightness", 1.7f);
        material.Set("_ScrollXSpeed", 2f);
        material.Set("_ScrollYSpeed", 2f);
        material.Set("fine", Vector2.One);
        return material;
    }

    [Fact]
    public void What_was_never_tuned_is_kept_within_its_bounds()
    {
        // Nothing is saved yet, so the values come from the material: brightness 1.7 is cut to 1,
        // while speed 2 is within its bounds and stays.
        new TunedLight(Settings, 7, Surface()).ApplySaved();
        Assert.Equal(1, SaveSettingsValues._ANIMATED_SHADERS_BRIGHTNESS[7]);
        Assert.Equal(2, SaveSettingsValues._ANIMATED_SHADERS_SPEED[7]);
        Assert.Empty(SaveSettingsValues._ANIMATED_SHADERS_COLOR); // it has none
        Assert.Empty(SaveSettingsValues._ANIMATED_SHADERS_TRIGGER);
    }

    [Fact]
    public void A_tuned_light_comes_back_and_another_player_changes_only_his_own()
    {
        var mine = new TunedLight(Settings, 7, Surface());
        // Speed 9 is cut to 5, and intensity 2.9 loses its fraction and becomes 2; it is not
        // rounded to 3.
        mine.Change(LightValue.Speed, 9, true);
        mine.Change(LightValue.Intensity, 2.9f, true);
        var again = Surface();
        new TunedLight(Settings, 7, again).ApplySaved();
        Assert.Equal((5, 5, 2), (again.GetNumber("_ScrollXSpeed"), again.GetNumber("_ScrollYSpeed"), again.GetVector("fine").Y));

        var his = Surface();
        // These values reach his material, with 3.7 becoming 3, but the saved 5 and 2 must stay as
        // they are.
        new TunedLight(Settings, 7, his).Apply(new(SkinItemType.Knife, .5f, 1, 3.7f, 0, false));
        Assert.Equal((1, 3), (his.GetNumber("_ScrollXSpeed"), his.GetVector("fine").X));
        Assert.Equal((5, 2), (SaveSettingsValues._ANIMATED_SHADERS_SPEED[7], SaveSettingsValues._ANIMATED_SHADERS_TEXTURE_INTENSITY[7]));
    }
}
