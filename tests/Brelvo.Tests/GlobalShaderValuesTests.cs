/*
 * Checks what GlobalShaderValues hands to ShaderValues.Global: the saved glow settings, the glow
 * points and the glow colour. Live starts a SaveManager before the values under test.
 */
using Brelvo.Game.Menu.Selection;
using Brelvo.Game.World;

namespace Brelvo.Tests;

public class GlobalShaderValuesTests : Fresh
{
    static GlobalShaderValues Live()
    {
        Live(new SaveManager());
        return Live(new GlobalShaderValues());
    }

    static SceneObject At(float x)
    {
        var point = new SceneObject { LocalPosition = new(x, 0, 0) };
        Scenes.Current.Add(point);
        return point;
    }

    [Fact]
    public void The_saved_glow_reaches_the_shaders()
    {
        // The subscription comes before Live, so that it is there when the database loads. The
        // multiplier .01 must arrive as .0001, and the start distance as 90000, the square of 300.
        SaveManager.OnDatabaseLoaded.Add(() => (SaveSettingsValues.GLOW_OFF_START, SaveSettingsValues.GLOW_OFF_MULTIPLIER) = (2, 0.01f));
        Live();
        Frames(2);
        Assert.Equal(0.0001f, ShaderValues.Global.GetNumber("_GlowBgDistanceMultiplier"), 1e-7f);
        Assert.Equal(90000, ShaderValues.Global.GetNumber("_GlowCachedStartDistSqr"));
    }

    [Fact]
    public void Shaders_get_the_nearest_light_points_first()
    {
        var values = Live();
        Frames(2);
        // Seen from x 1000 the nearest is 400, then 30, then 0. The places left over in the list
        // of eight hold 9999.
        Scenes.Current.Add(new SceneObject { LocalPosition = new(1000, 0, 0), Components = { new Camera() } });
        foreach (float x in (float[])[0, 20, 30, 400]) values.AddLightPoint(At(x)); // the second stands too near to the first
        var points = ShaderValues.Global.GetList("_GlowPoints")!;
        Assert.Equal([400, 30, 0, 9999, 9999, 9999, 9999, 9999], points.Select(p => p.X));
    }

    [Fact]
    public void A_color_without_an_entry_glows_white()
    {
        var values = Live();
        // Red must differ from white first, or the second assertion could pass without any change.
        values.SetGlowColor(LevelColors.Red);
        Assert.NotEqual(Vector4.One, ShaderValues.Global.GetVector("_GlowColor"));
        values.SetGlowColor(LevelColors.None);
        Assert.Equal(Vector4.One, ShaderValues.Global.GetVector("_GlowColor"));
    }
}
