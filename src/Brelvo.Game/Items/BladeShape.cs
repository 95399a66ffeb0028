namespace Brelvo.Game.Items;

public enum Pommel { Cap, Ring, Spike }

/// <summary>The outline of a knife as designers write it.</summary>
/// <param name="Cuts">From the guard to the tip: height, back, start of the grind, cutting edge, thickness; centimetres.</param>
/// <param name="Guard">Its depth in centimetres.</param>
public sealed record BladeShape(float[][] Cuts, float Guard, Pommel Pommel)
{
    static Dictionary<string, BladeShape>? _all;

    public static IReadOnlyDictionary<string, BladeShape> All => _all ??= DataFile.Read<Dictionary<string, BladeShape>>("items/blades.jsonc");
}
