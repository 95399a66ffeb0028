using Brelvo.Engine.Drawing;
using Brelvo.Engine.Objects;
using Brelvo.Engine.Sound.Recipes;

namespace Brelvo.Engine.Sound;

/// <summary>Plays the sound effects by name. Each name is a group of takes, of which another is heard every time.</summary>
public static class Sounds
{
    internal static readonly Lazy<SoundBook> Recipes = new(() => new());
    static readonly Lazy<Dictionary<string, SoundGroup>> Groups = new(() => Recipes.Value.Effects.ToDictionary(n => n, n => new SoundGroup(n, Recipes.Value)));

    /// <summary>Raised with the name of each sound that is played, whether or not there are speakers.</summary>
    public static readonly GameEvent<string> Played = new();

    /// <summary>For all sound effects, 0 to 1.</summary>
    public static float Volume { get => Speakers.Mixer.SoundVolume; set => Speakers.Mixer.SoundVolume = value; }

    /// <summary>Plays it once, the same in both ears.</summary>
    public static void Play(string name, float volume = 1) => Begin(name, volume, null, null);

    /// <summary>Plays it once at a place in the world.</summary>
    public static void PlayAt(string name, Vector3 place, float volume = 1) => Begin(name, volume, null, place);

    /// <summary>Plays it once from a thing, which it follows.</summary>
    public static void PlayAt(string name, SceneObject source, float volume = 1) => Begin(name, volume, source, source.Position);

    /// <summary>Holds what sounds of a group until it is resumed.</summary>
    public static void Pause(string name) => SetPaused(name, true);
    public static void Resume(string name) => SetPaused(name, false);

    /// <summary>Makes all takes of all sounds, those of the interface first. It takes a second or two: leave it to a thread of its own.</summary>
    internal static void Prepare()
    {
        foreach (var group in Groups.Value.Values) group.Prepare();
    }

    internal static void Frame()
    {
        var mixer = Speakers.Mixer;
        lock (mixer.Lock)
            foreach (var voice in mixer.Voices)
            {
                if (voice.Source.OrNone() is { } source) voice.Place = source.Position;
                Place(voice);
            }
    }

    /// <summary>Nothing when there is no such sound, which is logged.</summary>
    internal static SoundGroup? Find(string name)
    {
        if (Groups.Value.TryGetValue(name, out var group)) return group;
        Log.Error($"There is no sound \"{name}\".");
        return null;
    }

    /// <summary>How far on the right something is heard, -1 to 1.</summary>
    internal static float Side(Vector3 way, SceneObject ear, float distance) => .8f * Vector3.Dot(way, ear.Right) / distance;

    static void Begin(string name, float volume, SceneObject? source, Vector3? place)
    {
        if (Find(name) is not { } group) return;
        Played.Raise(name);
        var mixer = Speakers.Mixer;
        if (!Speakers.Exist) return;
        var clip = group.Next();
        lock (mixer.Lock)
        {
            MakeRoom(mixer.Voices, group);
            if (mixer.Idle() is not { } voice) return;
            voice.Begin(group, clip, Math.Clamp(volume, 0, 1));
            (voice.Source, voice.Place) = (source, place);
            Place(voice);
            mixer.Voices.Add(voice);
        }
    }

    static void MakeRoom(List<Voice> voices, SoundGroup group)
    {
        int sounding = 0;
        foreach (var voice in voices) if (voice.Group == group && !voice.IsEnding) sounding++;
        foreach (var voice in voices)
            if (sounding >= group.Recipe.AtOnce && voice.Group == group && !voice.IsEnding) { voice.IsEnding = true; sounding--; }
    }

    static void SetPaused(string name, bool paused)
    {
        var mixer = Speakers.Mixer;
        lock (mixer.Lock)
            foreach (var voice in mixer.Voices) if (voice.Group.Name == name) voice.IsPaused = paused;
    }

    /// <summary>A far sound is quiet, and one from the side is louder in that ear.</summary>
    static void Place(Voice voice)
    {
        float loud = voice.Volume, side = 0;
        if (voice.Place is { } place && Camera.Main is { } ear)
        {
            var (near, far) = (Recipes.Value.Mix.Near, Recipes.Value.Mix.Far);
            var way = place - ear.Object.Position;
            float distance = MathF.Max(way.Length(), near);
            loud *= MathF.Max(0, near / distance * (far - distance) / (far - near));
            side = Side(way, ear.Object, distance);
        }
        voice.Left = loud * MathF.Min(1, 1 - side);
        voice.Right = loud * MathF.Min(1, 1 + side);
    }
}
