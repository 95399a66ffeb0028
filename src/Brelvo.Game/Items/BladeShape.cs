namespace Brelvo.Game.Items;

public enum Pommel { Cap, Ring, Spike, Gem }

public enum Guard { Bar, Disc, Horns, None }

/// <summary>
/// The outline of a knife as designers write it. A piece is a row of cuts: height, back, start of the grind, cutting edge, thickness;
/// centimetres.
/// </summary>
/// <param name="Cuts">The blade from the guard to the tip.</param>
/// <param name="More">Further pieces of steel: prongs, barbs, feathers.</param>
/// <param name="Light">Pieces of nothing but light, which hold the others together.</param>
/// <param name="Guard">Its depth in centimetres.</param>
public sealed record BladeShape(
    float[][] Cuts, float Guard, Pommel Pommel, Guard GuardForm = Items.Guard.Bar, float[][][]? More = null, float[][][]? Light = null)
{
    static Dictionary<string, BladeShape>? _all;

    public static IReadOnlyDictionary<string, BladeShape> All => _all ??= DataFile.Read<Dictionary<string, BladeShape>>("items/blades.jsonc");
}
