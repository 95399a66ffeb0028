namespace Brelvo.Game.Items;

/// <summary>What meshes for the shader "skin" are painted with. In place of a metal a face may say that the item's finish decides.</summary>
public static class SkinPaint
{
    const float Dressed = 2, Fitting = 3;

    /// <summary>Wears the finish.</summary>
    /// <param name="bare">0 all finish, 1 mostly ground steel.</param>
    public static Paint Finish(float bare = 0, float gloss = 1) => Paint.Object(new(Byte(bare), 0, 0), gloss, Dressed);

    /// <summary>The same as something soft: no metal, little gloss.</summary>
    /// <param name="pale">0 as the finish has it, 1 almost white.</param>
    public static Paint Cloth(float pale = 0) => Paint.Object(new(Byte(pale), 0, 255), 0.5f, Dressed);

    /// <summary>A bare hand. The rarer the hands, the less of it is skin and the more is finish.</summary>
    public static readonly Paint Flesh = Paint.Object(new(0, 255, 0), 1, Dressed);

    /// <summary>The finish's metal: guards, rings, rims. Darker below 1.</summary>
    public static Paint Trim(float shade = 1, float gloss = 0.85f) => Paint.Object(new(Byte(shade), Byte(shade), Byte(shade)), gloss, Fitting);

    /// <summary>The finish's light.</summary>
    public static readonly Paint Light = Paint.Object(new(0x10, 0x10, 0x10), 0, 0, Paint.Glow);

    /// <summary>Wound cord. On rare items it wears the finish too.</summary>
    public static readonly Paint Cord = Paint.Object(new(0, 255, 255), 0.7f, Dressed);

    static byte Byte(float share) => (byte)(share * 255);
}
