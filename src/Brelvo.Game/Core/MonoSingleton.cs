namespace Brelvo.Game.Core;

/// <summary>
/// Base of the managers that exist once while a scene runs. It registers the object that stands in the scene and answers for it;
/// it creates none. A manager that must outlive its scene says so in its <see cref="Init"/>.
/// </summary>
public abstract class MonoSingleton<T> : Component where T : MonoSingleton<T>
{
    static T? _instance;
    static bool _thisInstanceIdSetted;

    bool _isAwaken;

    static MonoSingleton() => GenericStatics.OnReset(() => (_instance, _thisInstanceIdSetted) = (null, false));

    /// <summary>The registered object. When none lives this is an error, and the running scene is searched.</summary>
    public static T? Instance
    {
        get
        {
            if (_instance.OrNone() is { } live) return live;
            _thisInstanceIdSetted = true;
            Log.Error($"{typeof(T).FullName} is NULL");
            return _instance = Scenes.Find<T>();
        }
    }

    /// <summary>For who can do without: no search and no complaint.</summary>
    public static T? InstanceOrNone => _instance.OrNone();
    public static bool HasInstance => InstanceOrNone != null;
    public static bool IsNull => !HasInstance;

    /// <summary>
    /// Registers this object, or destroys it when another already serves. A scene may call it to have a manager ready
    /// before its turn to wake. Once a type was searched for, every newcomer takes over instead.
    /// </summary>
    public void CreateInstance()
    {
        if (_isAwaken && _instance == this) return;
        _isAwaken = true;
        if (HasInstance && !_thisInstanceIdSetted) { Object.Destroy(); return; }
        _instance = (T)this;
        Init();
    }

    /// <summary>Set-up, once, right after this object became <see cref="Instance"/>.</summary>
    protected virtual void Init() { }

    protected override void OnAwake() { if (!_isAwaken) CreateInstance(); }
}
