namespace Brelvo.Engine.Objects;

/// <summary>A choice of layers, for rays and cameras. A mask that nobody set lets every layer through.</summary>
public readonly record struct LayerMask
{
    readonly uint _hidden;

    LayerMask(uint hidden) => _hidden = hidden;

    public static LayerMask All => default;
    public static LayerMask None => new(uint.MaxValue);
    public static LayerMask Only(int layer) => new(~(1u << layer));

    public LayerMask With(int layer) => new(_hidden & ~(1u << layer));
    public LayerMask Without(int layer) => new(_hidden | 1u << layer);
    public bool Has(int layer) => (_hidden & 1u << layer) == 0;
}
