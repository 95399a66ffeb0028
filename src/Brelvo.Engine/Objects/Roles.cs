namespace Brelvo.Engine.Objects;

/// <summary>Finds whoever plays a role, so that a feature is there as soon as its folder is, and no list has to name it.</summary>
public static class Roles
{
    /// <summary>One of each class that plays it.</summary>
    public static IEnumerable<T> All<T>() where T : class => Of<T>().Select(t => (T)Activator.CreateInstance(t)!);

    /// <summary>The classes that play it.</summary>
    public static IEnumerable<Type> Of<T>() where T : class
    {
        var engine = typeof(Roles).Assembly.GetName().Name;
        return AppDomain.CurrentDomain.GetAssemblies().Where(a => a.GetReferencedAssemblies().Any(r => r.Name == engine))
            .SelectMany(a => a.GetTypes()).Where(t => t.IsAssignableTo(typeof(T)) && t.IsClass && !t.IsAbstract);
    }
}
