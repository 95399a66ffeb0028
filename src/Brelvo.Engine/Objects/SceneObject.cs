using System.Diagnostics.CodeAnalysis;

namespace Brelvo.Engine.Objects;

/// <summary>
/// A named node of the scene's tree that carries components. An object lives from the moment it hangs in a running scene:
/// build it and its children first, fill their fields, then add the whole to a parent.
/// </summary>
public partial class SceneObject
{
    static int _lastId;

    bool _activeSelf = true;
    readonly List<SceneObject> _children = [];
    readonly List<Component> _components = [];

    public SceneObject(string name = "")
    {
        Name = name;
        Children = new(_children, child => Add(child));
        Components = new(_components, component => Add(component));
    }

    public int Id { get; } = ++_lastId;
    public string Name { get; set; }
    public string Tag { get; set; } = "";
    /// <summary>0 to 31; rays and cameras pick layers by a mask.</summary>
    public int Layer { get; set; }

    public SceneObject? Parent { get; private set; }
    /// <summary>Also for building: <c>Children = { new SceneObject("Door") { … } }</c>.</summary>
    public PartList<SceneObject> Children { get; }
    /// <summary>Also for building: <c>Components = { new Spinner { Speed = 3 } }</c>.</summary>
    public PartList<Component> Components { get; }

    public bool IsDestroyed { get; private set; }

    /// <summary>Its own switch. The object is only active when its parents are too.</summary>
    public bool ActiveSelf { get => _activeSelf; set => SetActive(value); }

    /// <summary>Active itself, in all its parents, and part of a running scene.</summary>
    public bool IsActive { get; private set; }

    /// <summary>For the object and everything below it.</summary>
    public void SetLayer(int layer)
    {
        Layer = layer;
        foreach (var child in _children) child.SetLayer(layer);
    }

    public void SetActive(bool active)
    {
        if (_activeSelf == active) return;
        _activeSelf = active;
        Refresh();
    }

    public SceneObject Add(SceneObject child)
    {
        if (child.IsDestroyed) throw new InvalidOperationException($"{child.Name} is destroyed.");
        if (child.Parent == this) return child;
        child.Parent?._children.Remove(child);
        child.Parent = this;
        _children.Add(child);
        child.MarkMoved();
        OnChildrenChanged();
        child.Refresh();
        return child;
    }

    public T Add<T>(T component) where T : Component
    {
        if (component.Object != null) throw new InvalidOperationException($"{component} already has an object.");
        component.Object = this;
        _components.Add(component);
        if (IsActive) component.SwitchOn();
        return component;
    }

    /// <summary>Hangs the object elsewhere; it keeps its place in the world, or else its place relative to the parent.</summary>
    public void MoveTo(SceneObject parent, bool keepWorldPose = true)
    {
        var (position, rotation) = (Position, Rotation);
        parent.Add(this);
        if (keepWorldPose) (Position, Rotation) = (position, rotation);
    }

    public int SiblingIndex
    {
        get => Parent?._children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is not { } parent) return;
            parent._children.Remove(this);
            parent._children.Insert(Math.Clamp(value, 0, parent._children.Count), this);
            parent.OnChildrenChanged();
        }
    }

    public void SetFirst() => SiblingIndex = 0;
    public void SetLast() => SiblingIndex = int.MaxValue;

    /// <summary>Whether the other is this object or hangs somewhere below it.</summary>
    public bool Holds(SceneObject? other)
    {
        for (; other != null; other = other.Parent) if (other == this) return true;
        return false;
    }

    /// <summary>The first component of this type on the object itself.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in _components) if (component is T found && !component.IsDestroyed) return found;
        return null;
    }

    public bool TryGet<T>([NotNullWhen(true)] out T? found) where T : class => (found = Get<T>()) != null;

    /// <summary>The first of this type on the object or below, parents before children.</summary>
    public T? Find<T>(bool inactiveToo = false) where T : class
    {
        if (!inactiveToo && !_activeSelf) return null;
        if (Get<T>() is { } found) return found;
        foreach (var child in _children) if (child.Find<T>(inactiveToo) is { } below) return below;
        return null;
    }

    public T? FindAbove<T>() where T : class => Get<T>() ?? Parent?.FindAbove<T>();

    /// <summary>Everything of this type on the object and below, the inactive included.</summary>
    public IEnumerable<T> All<T>() where T : class => _components.OfType<T>().Concat(_children.SelectMany(c => c.All<T>()));

    /// <summary>At the end of the frame. Until then the object lives on.</summary>
    public void Destroy() => Destruction.Later(this);

    public void DestroyNow()
    {
        if (IsDestroyed) return;
        EndAll();
        Parent?._children.Remove(this);
        Parent?.OnChildrenChanged();
        Parent = null;
    }

    public override string ToString() => Name;

    /// <summary>For objects that lay out their children.</summary>
    protected virtual void OnChildrenChanged() { }
    protected virtual void OnActiveChanged() { }

    /// <summary>The root of a running scene; everything else is as active as its parent.</summary>
    private protected virtual bool IsRunningRoot => false;

    // First every object of the branch knows whether it is active, then the components are told: whoever wakes first
    // can already find the others.
    private protected void Refresh()
    {
        bool active = _activeSelf && !IsDestroyed && (Parent?.IsActive ?? IsRunningRoot);
        if (active == IsActive) return;
        Mark(active);
        if (active) SwitchOn(); else SwitchOff();
    }

    void Mark(bool active)
    {
        IsActive = active;
        foreach (var child in _children) if (child._activeSelf) child.Mark(active);
    }

    void SwitchOn()
    {
        OnActiveChanged();
        for (int i = 0; i < _components.Count && IsActive; i++) _components[i].SwitchOn();
        for (int i = 0; i < _children.Count && IsActive; i++)
        {
            var child = _children[i];
            if (child.IsActive) child.SwitchOn();
            // A child may leave for another parent while it wakes; the next one then stands in its place.
            if (i < _children.Count && _children[i] != child) i--;
        }
    }

    void SwitchOff()
    {
        OnActiveChanged();
        for (int i = 0; i < _components.Count; i++) _components[i].SwitchOff();
        for (int i = 0; i < _children.Count; i++) if (!_children[i].IsActive) _children[i].SwitchOff();
    }

    void EndAll()
    {
        Mark(false);
        SwitchOff();
        EndComponents();
    }

    void EndComponents()
    {
        IsDestroyed = true;
        for (int i = 0; i < _components.Count; i++) _components[i].End();
        for (int i = 0; i < _children.Count; i++) _children[i].EndComponents();
    }

    internal void Forget(Component component) => _components.Remove(component);

    internal void Tell(Call call)
    {
        for (int i = 0; i < _components.Count; i++) if (_components[i].Running) _components[i].Guarded(call);
        for (int i = 0; i < _children.Count; i++) _children[i].Tell(call);
    }
}
