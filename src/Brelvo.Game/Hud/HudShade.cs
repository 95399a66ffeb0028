namespace Brelvo.Game.Hud;

/// <summary>
/// Darkens the upper and the lower edge of the world, so that the texts there can be read in front of a bright sky. The last
/// step of the picture does it on its way: two boxes over so much of the screen would cost far more.
/// </summary>
public sealed class HudShade : Component
{
    /// <summary>Shares of the screen's height.</summary>
    const float Top = .18f, Bottom = .21f;
    const float Darkness = .6f;

    protected override void OnEnable() => Shade(new(1 / Top, 1 / Bottom, Darkness));
    protected override void OnDisable() => Shade(default);

    static void Shade(Vector3 edges) => ShaderValues.Global.Set("shadedEdges", edges);
}
