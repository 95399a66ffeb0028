namespace Brelvo.Engine.Drawing;

/// <summary>What a face is made of. It travels with every vertex, so one mesh may mix materials.</summary>
public readonly record struct Paint(Color Color, float Light = 0, float Metal = 0)
{
    /// <summary>Values of Light that take the colour of the scene's glow, or of its dangers, instead of the face's own.</summary>
    public const float Glow = 2, Danger = 3;

    /// <summary>For the shader "surface": lines of its pattern, light along its edges, light all over, and polish (1 like lacquer, 0 raw stone).</summary>
    public static Paint Surface(float pattern, float edgeLight, float light = 0, float polish = 1) =>
        new(new(Byte(pattern), Byte(edgeLight), Byte(light), Byte(polish)));

    /// <summary>For the shader "object": a colour, how glossy, how metallic, and how much light of its own.</summary>
    public static Paint Object(Color color, float gloss, float metal = 0, float light = 0) => new(color with { A = Byte(gloss) }, light, metal);

    static byte Byte(float share) => (byte)(Math.Clamp(share, 0, 1) * 255);
}
