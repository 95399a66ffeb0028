namespace Brelvo.Engine.Objects;

/// <summary>What is to be destroyed when the frame ends.</summary>
static class Destruction
{
    static List<object> _waiting = [];

    public static void Later(object doomed) => _waiting.Add(doomed);

    public static void Now()
    {
        for (int i = 0; i < _waiting.Count; i++)
            if (_waiting[i] is SceneObject branch) branch.DestroyNow();
            else if (_waiting[i] is Component component) { component.End(); component.Object.Forget(component); }
        _waiting.Clear();
    }
}

public static class Alive
{
    /// <summary>The object, or nothing once it is destroyed: <c>_target.OrNone()?.Position</c>.</summary>
    public static T? OrNone<T>(this T? thing) where T : class => thing switch
    {
        SceneObject { IsDestroyed: true } or Component { IsDestroyed: true } => null,
        _ => thing,
    };
}
