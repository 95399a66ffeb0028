/*
 * Registers its object as a light point while enabled, and takes it out when disabled, if the
 * shader values exist.
 */
using Brelvo.Game.World;

namespace Brelvo.Game.Gameplay.Platforms;

/// <summary>Stages shine brighter around this object.</summary>
public class LightPointInitializer : Component
{
    protected override void OnEnable() => GlobalShaderValues.InstanceOrNone?.AddLightPoint(Object);
    protected override void OnDisable() => GlobalShaderValues.InstanceOrNone?.RemoveLightPoint(Object);
}
