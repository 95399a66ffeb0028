/*
 * Builds the objects for horizon, sky and light around shared instances: the sun is both a
 * component of the Sky object and the light that StageLightColor tints, and the horizon gets the
 * same StageSky. StageSky looks up StageLightColor with Get, so keep the two together.
 */
namespace Brelvo.Game.World;

/// <summary>Sky and light, for every scene that shows a stage.</summary>
public static class Scenery
{
    public const float SunStrength = 0.9f;

    public static SceneObject Build()
    {
        var sun = new Light { Strength = SunStrength };
        var sky = new StageSky();
        return new("Scenery")
        {
            Components = { new LevelHorizon { Sky = sky } },
            Children =
            {
                new SceneObject("Sky")
                {
                    // Turned away from the eclipse, so that the light comes from where the sky
                    // shows it.
                    LocalRotation = Compass.Look(-StageSky.Direction),
                    Components =
                    {
                        sun,
                        new StageLightColor
                        {
                            _lights = [sun],
                            _colors = [.. StagePalette.All.Select(p => new StageLightColor.LightColor(p.Color, p.Corona))],
                            _fallbackTexture = new(1, 1) { Pixels = [0, 0, 0, 255] },
                        },
                        sky,
                    },
                },
            },
        };
    }
}
