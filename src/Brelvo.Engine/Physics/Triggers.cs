using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Brelvo.Engine.Physics;

/// <summary>
/// Tells objects what enters, stays in and leaves their triggers. A pair counts when one of the two is a trigger and one
/// belongs to a character, which feels the whole way of its last step: nothing is too thin to be noticed.
/// </summary>
static class Triggers
{
    /// <param name="Switched">How often the two had been switched on when they met: a collider that was off in between meets anew.</param>
    record struct Contact(Collider Part, Collider Other, int Switched, int Since, int SeenAt);

    enum Kind { Exit, Enter, Stay }

    static readonly Predicate<Contact> IsOver = contact => contact.SeenAt != _step;

    static List<Contact> _contacts = [];
    static List<(Kind Kind, Collider Part, Collider Other)> _news = [];
    static int _step;

    public static void Step()
    {
        _step++;
        foreach (var part in Space.Carried) Feel(part);
        // What is new comes before what is over: who passes from one platform to the next is never without one.
        foreach (var contact in _contacts) if (contact.SeenAt != _step) _news.Add((Kind.Exit, contact.Part, contact.Other));
        _contacts.RemoveAll(IsOver);
        foreach (var contact in _contacts) if (contact.Since != _step) _news.Add((Kind.Stay, contact.Part, contact.Other));
        // Only now, since whoever hears of it may switch colliders and move things.
        for (int i = 0; i < _news.Count; i++)
        {
            var (kind, part, other) = _news[i];
            Tell(part, other, kind);
            Tell(other, part, kind);
        }
        _news.Clear();
    }

    static void Feel(Collider part)
    {
        var (min, max) = (part.Solid.Min, part.Solid.Max);
        foreach (var (from, _) in part.Motor!.Way)
            (min, max) = (Vector3.Min(min, part.Solid.Min + from - part.Motor.Position), Vector3.Max(max, part.Solid.Max + from - part.Motor.Position));

        foreach (int i in Space.Near(min, max - min, default))
        {
            var other = Space.At(i);
            if (other.Motor == part.Motor || !part.IsTrigger && !other.IsTrigger || other.Motor != null && other.Id < part.Id) continue;
            int switched = part.Switched + other.Switched;
            ref var known = ref Find(part, other);
            bool isNew = Unsafe.IsNullRef(ref known) || known.Switched != switched;
            if (!Touch(part, other, isNew)) continue;
            if (!isNew) { known.SeenAt = _step; continue; }
            if (!Unsafe.IsNullRef(ref known))
            {
                _news.Add((Kind.Exit, part, other));
                known = new(part, other, switched, _step, _step);
            }
            else _contacts.Add(new(part, other, switched, _step, _step));
            _news.Add((Kind.Enter, part, other));
        }
    }

    static ref Contact Find(Collider part, Collider other)
    {
        foreach (ref var contact in CollectionsMarshal.AsSpan(_contacts))
            if (contact.Part == part && contact.Other == other) return ref contact;
        return ref Unsafe.NullRef<Contact>();
    }

    // What was inside before has to be inside still; what is new may have been met anywhere on the way.
    static bool Touch(Collider part, Collider other, bool onTheWay)
    {
        var here = part.Solid.Centre;
        if (other.Solid.Touches(new(part.Solid, here), here)) return true;
        if (onTheWay)
            foreach (var (from, move) in part.Motor!.Way)
                if (other.Solid.Touches(new(part.Solid, here, move), here + from - part.Motor.Position)) return true;
        return false;
    }

    static void Tell(Collider about, Collider other, Kind kind)
    {
        var components = about.Object.Components;
        for (int i = 0; i < components.Count; i++)
        {
            var component = components[i];
            if (!component.IsRunning) continue;
            try
            {
                if (kind == Kind.Enter) component.OnTriggerEnter(other);
                else if (kind == Kind.Stay) component.OnTriggerStay(other);
                else component.OnTriggerExit(other);
            }
            catch (Exception error) { Log.Unhandled($"{component} (trigger {kind})", error); }
        }
    }
}
