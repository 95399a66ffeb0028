using System.Collections;
using System.Reflection;
using Brelvo.Engine.Storage;

namespace Brelvo.Game.Core.Saves;

/// <summary>
/// What a class keeps in the save file: its static fields, each under its name, with its first value as the default.
/// Create it below the fields, when they have these values.
/// </summary>
sealed class SaveKeys
{
    readonly record struct Key(FieldInfo Field, object? First, SavedAttribute How)
    {
        public string Name => How.Key ?? Field.Name;
    }

    readonly Key[] _keys;

    /// <param name="markedOnly">For a class that has other static fields too: take those with <see cref="SavedAttribute"/>.</param>
    public SaveKeys(Type holder, bool markedOnly = false) => _keys =
    [..
        from field in holder.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
        let how = field.GetCustomAttribute<SavedAttribute>()
        where how != null || !markedOnly && field.IsPublic
        orderby how?.DefaultFrom != null
        select new Key(field, field.GetValue(null), how ?? new()),
    ];

    public IEnumerable<string> Names => _keys.Select(k => k.Name);

    /// <summary>The value that a key has until something is saved.</summary>
    public object? FirstOf(string name) => Array.Find(_keys, k => k.Name == name).First;

    public void Load(KeyValueStore source)
    {
        foreach (var key in _keys)
            key.Field.SetValue(null, key.How.StartsAnew ? key.First : source.Get(key.Name, key.Field.FieldType, Default(key)));
    }

    /// <summary>Into the copy in memory. Before the save was read there is nothing to keep.</summary>
    public void Save(SaveGroup group = default)
    {
        if (!SaveManager.IsLoaded) return;
        foreach (var key in _keys)
            if (key.How.Group == group) SaveManager.SaveValue(key.Name, key.Field.GetValue(null));
    }

    static object? Default(Key key) => key.First switch
    {
        _ when key.How.KeepsValue => key.Field.GetValue(null),
        _ when key.How.DefaultFrom is { } other => key.Field.DeclaringType!.GetField(other)!.GetValue(null),
        // "The last time it happened" lies far enough back for everything that waits a day or a month.
        DateTime => Clock.Utc.AddDays(-100),
        ICollection collection => Activator.CreateInstance(collection.GetType()),
        var first => first,
    };
}
