using Brelvo.Engine.Drawing;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Look;

namespace Brelvo.Game.App;

/// <summary>What all of a stage's shaders share.</summary>
public class GlobalShaderValues : MonoSingleton<GlobalShaderValues>
{
    public void SetGlowColor(LevelColors levelColor) => ShaderValues.Global.Set("_GlowColor", StagePalette.Of(levelColor).Glow);
}
