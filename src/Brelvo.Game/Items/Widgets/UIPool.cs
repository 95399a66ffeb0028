namespace Brelvo.Game.Items.Widgets;

/// <summary>
/// Ready-made pieces that the menu shows in large, changing numbers. Ask for one; to give it back, switch it off.
/// The pieces live as long as their scene.
/// </summary>
public sealed class UIPool : MonoSingleton<UIPool>
{
    public required PoolItems itemsEquipment, itemsCraft, itemsSell, itemsCase, itemsSimpleView;
    public required PoolGameObjects coupon2DIcons;
    public required PoolTextObjects textObjects;

    protected override void Init()
    {
        foreach (var items in (PoolItems[])[itemsEquipment, itemsCraft, itemsSell, itemsCase, itemsSimpleView]) items.AddObjectsToPool();
        coupon2DIcons.AddObjectsToPool();
        textObjects.AddObjectsToPool();
    }

    /// <summary>Copies of one template. A copy is free while its own object is switched off.</summary>
    public abstract class Pool<T> where T : class
    {
        public readonly List<T> _listOfObjects = [];

        /// <summary>Builds one piece.</summary>
        public required Func<T> template { get; init; }
        /// <summary>Where free pieces wait.</summary>
        public required SceneObject parent { get; init; }
        /// <summary>How many are made at once.</summary>
        public int amountCreateObjects { get; init => field = Math.Max(value, 1); } = 1;

        protected abstract SceneObject ObjectOf(T piece);

        public void AddObjectsToPool()
        {
            for (int i = 0; i < amountCreateObjects; i++) Make(false);
        }

        protected T Make(bool active)
        {
            var piece = template();
            if (!active) ObjectOf(piece).SetActive(false);
            parent.Add(ObjectOf(piece));
            _listOfObjects.Add(piece);
            return piece;
        }

        protected T Take(SceneObject newParent)
        {
            var free = _listOfObjects.Find(IsFree);
            if (free == null)
            {
                AddObjectsToPool();
                free = _listOfObjects.Find(IsFree)!;
            }
            var thing = ObjectOf(free);
            newParent.Add(thing);
            (thing.LocalPosition, thing.LocalRotation, thing.LocalScale) = (default, Quaternion.Identity, Vector3.One);
            thing.SetActive(true);
            return free;
        }

        bool IsFree(T piece) => ObjectOf(piece) is { IsDestroyed: false, ActiveSelf: false };
    }

    public abstract class PoolComponents<T> : Pool<T> where T : Component
    {
        protected override SceneObject ObjectOf(T piece) => piece.Object;
    }

    public sealed class PoolItems : PoolComponents<Item>
    {
        public Item GetSkinItem(SceneObject newParent, SkinInfo? skinInfo)
        {
            var item = Take(newParent);
            if (skinInfo != null) item.InitializeSkin(skinInfo);
            return item;
        }
    }

    public sealed class PoolTextObjects : PoolComponents<TextUpdater>
    {
        public TextUpdater GetTextObject(SceneObject newParent, string textValue)
        {
            var text = Take(newParent);
            text.TextUpdate(textValue);
            return text;
        }
    }

    public sealed class PoolGameObjects : Pool<SceneObject>
    {
        protected override SceneObject ObjectOf(SceneObject piece) => piece;

        public SceneObject GetObject(SceneObject newParent) => Take(newParent);
        /// <summary>One more, as the template builds it.</summary>
        public SceneObject GetNewObject() => Make(true);
    }
}
