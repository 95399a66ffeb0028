namespace Brelvo.Game.Items;

/// <summary>A cell that shows an item.</summary>
public class Item : Component
{
    public SkinInfo? SkinInfo { get; private set; }

    public virtual void InitializeSkin(SkinInfo skinInfo) => SkinInfo = skinInfo;
}
