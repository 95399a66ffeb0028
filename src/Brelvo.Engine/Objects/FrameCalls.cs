/*
 * Sorts running components by the frame callbacks their class overrides. Component.SwitchOn and
 * SwitchOff call Add and Remove; Add also queues whatever has not started. Start drains that queue
 * and sets Started, without which the three walks pass a component over.
 */
using System.Reflection;

namespace Brelvo.Engine.Objects;

/// <summary>The running components, sorted by the frame callbacks that they really have, so that idle ones cost nothing.</summary>
static class FrameCalls
{
    static readonly Dictionary<Type, (bool Fixed, bool Update, bool Late)> Wants = [];

    static List<Component> _starts = [], _starting = [];
    static CallList _fixed = new(), _update = new(), _late = new();

    public static void Add(Component component)
    {
        // Switched off and on again before its start, a component is queued twice; the Started
        // check in Start keeps OnStart to one call.
        if (!component.Started) _starts.Add(component);
        if (!Wants.TryGetValue(component.GetType(), out var wants))
            Wants[component.GetType()] = wants = (Has(component, "OnFixedStep"), Has(component, "OnUpdate"), Has(component, "OnLateUpdate"));
        if (wants.Fixed) _fixed.Add(component);
        if (wants.Update) _update.Add(component);
        if (wants.Late) _late.Add(component);
    }

    public static void Remove(Component component)
    {
        _fixed.Remove(component);
        _update.Remove(component);
        _late.Remove(component);
    }

    public static void Start()
    {
        // An OnStart may switch on further components: they land in the other list, so the foreach
        // stays valid and the next round starts them.
        while (_starts.Count > 0)
        {
            (_starts, _starting) = (_starting, _starts);
            foreach (var component in _starting)
                if (component is { Running: true, Started: false }) { component.Started = true; component.Guarded(Call.Start); }
            _starting.Clear();
        }
    }

    public static void FixedStep() => _fixed.Each(Call.FixedStep);
    public static void Update() => _update.Each(Call.Update);
    public static void LateUpdate() => _late.Each(Call.LateUpdate);

    /// <summary>
    /// An override is declared below Component. The names are strings, so renaming a callback there
    /// makes GetMethod return null here.
    /// </summary>
    static bool Has(Component component, string name) =>
        component.GetType().GetMethod(name, BindingFlags.Instance | BindingFlags.NonPublic, [])!.DeclaringType != typeof(Component);
}

/// <summary>A list that may change while it is walked: what leaves is skipped at once, what comes waits for the next walk.</summary>
sealed class CallList
{
    readonly List<Component?> _items = [];
    bool _hasHoles;

    public void Add(Component component) => _items.Add(component);

    public void Remove(Component component)
    {
        int at = _items.IndexOf(component);
        if (at < 0) return;
        // Removing the entry would shift the rest, and a running walk would miss the next
        // component.
        _items[at] = null;
        _hasHoles = true;
    }

    public void Each(Call call)
    {
        if (_hasHoles) { _items.RemoveAll(c => c == null); _hasHoles = false; }
        for (int i = 0, count = _items.Count; i < count; i++)
            if (_items[i] is { Started: true } component) component.Guarded(call);
    }
}
