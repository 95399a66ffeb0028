namespace Brelvo.Engine.Objects;

/// <summary>The root of one scene's tree.</summary>
public sealed class Scene(string name) : SceneObject(name)
{
    internal bool IsOpen;
    private protected override bool IsRunningRoot => IsOpen;
    internal void Open() { IsOpen = true; Refresh(); }
}

/// <summary>The scene that runs, and beside it the objects that outlive every scene.</summary>
public static class Scenes
{
    static Scene? _current, _lasting;

    public static Scene Current => _current ?? Open(new Scene("Empty"));

    /// <summary>What hangs here survives scene changes.</summary>
    public static Scene Lasting
    {
        get
        {
            if (_lasting == null) { _lasting = new Scene("Lasting"); _lasting.Open(); }
            return _lasting;
        }
    }

    /// <summary>Ends the running scene and lets the finished tree live: all of it wakes before anything starts.</summary>
    public static Scene Open(Scene scene)
    {
        _current?.DestroyNow();
        _current = scene;
        scene.Open();
        return scene;
    }

    public static void KeepAcrossScenes(this SceneObject thing) => thing.MoveTo(Lasting);

    /// <summary>The first active component of this type, objects that outlive scenes first.</summary>
    public static T? Find<T>() where T : class => Lasting.Find<T>() ?? _current?.Find<T>();

    internal static void Tell(Call call)
    {
        Lasting.Tell(call);
        _current?.Tell(call);
    }
}
