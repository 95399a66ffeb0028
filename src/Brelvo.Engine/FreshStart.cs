using System.Globalization;
using System.Reflection;
using System.Runtime.CompilerServices;
using Brelvo.Engine.Objects;
using Brelvo.Engine.Storage;

namespace Brelvo.Engine;

/// <summary>
/// Puts the whole program back to the moment before its first frame, so that many games can be started in one process.
/// Every static field that can be assigned is state and gets its first value back; every static event is emptied.
/// A static field marked readonly is a constant table and stays.
/// </summary>
public static class FreshStart
{
    static readonly Dictionary<Assembly, List<(FieldInfo Field, object? First)>> Remembered = [];
    static readonly List<GameEventBase> Events = [];

    /// <summary>Notes the first values of an assembly's statics. Call it before anything there has run.</summary>
    public static void Remember(Assembly assembly)
    {
        if (Remembered.ContainsKey(assembly)) return;
        var fields = new List<(FieldInfo, object?)>();
        foreach (var type in assembly.GetTypes().Where(t => !t.ContainsGenericParameters && !t.Name.Contains('<')))
            foreach (var field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            {
                if (field.IsLiteral || type == typeof(FreshStart) || field.IsDefined(typeof(ThreadStaticAttribute))) continue;
                RuntimeHelpers.RunClassConstructor(type.TypeHandle);
                var value = field.GetValue(null);
                if (field.IsInitOnly) { if (value is GameEventBase happening) Events.Add(happening); }
                else fields.Add((field, value));
            }
        Remembered[assembly] = fields;
    }

    /// <summary>Ends the running game without a word to its objects, and starts a fresh program.</summary>
    public static void Begin()
    {
        SafeFile.Finish();
        foreach (var (field, first) in Remembered.Values.SelectMany(f => f)) field.SetValue(null, Again(first));
        foreach (var happening in Events) happening.Clear();
        GenericStatics.Reset();
        CultureInfo.DefaultThreadCurrentCulture = null;
    }

    // What a field first held may have been filled since, so a fresh one takes its place.
    static object? Again(object? first) => first switch
    {
        null or string or Delegate or Type => first,
        Array array => array.Clone(),
        _ when first.GetType() is { IsValueType: false } type && type.GetConstructor(Type.EmptyTypes) is { } create => create.Invoke(null),
        _ => first,
    };
}

/// <summary>Statics of generic types can't be found from outside; such a type adds its own reset here when first used.</summary>
public static class GenericStatics
{
    static readonly List<Action> Resets = [];

    public static void OnReset(Action reset) => Resets.Add(reset);
    internal static void Reset() { foreach (var reset in Resets) reset(); }
}
