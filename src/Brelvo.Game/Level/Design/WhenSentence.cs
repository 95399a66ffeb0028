using Brelvo.Game.Gameplay;

namespace Brelvo.Game.Level.Design;

/// <summary>What sets off what on a stage: "closing time done: vault opens".</summary>
public sealed record WhenSentence(string Cause, string Happening, string Who, Deed Deed)
{
    static readonly Dictionary<string, Func<Thing, bool>> Happenings = new()
    {
        ["struck"] = t => t is Strike or Breakable or Secret or Robot or Turret or Walker { Deadly: false },
        ["taken"] = t => t is Knife,
        ["entered"] = t => t is Trigger,
        ["done"] = t => t is Zone,
    };

    static bool Can(Thing thing, Deed deed) => deed switch
    {
        Deed.Opens or Deed.Closes => thing is Shutter,
        Deed.Moves => thing is Robot,
        Deed.Wakes or Deed.Sleeps => thing is Turret,
        Deed.Breaks => thing is Turret or Strike,
        _ => thing is not Case,
    };

    /// <summary>Reads a sentence about these things. What is wrong with it is a <see cref="FormatException"/>.</summary>
    public static WhenSentence Read(string sentence, IEnumerable<Thing> things)
    {
        if (sentence.Split(':', StringSplitOptions.TrimEntries) is not [var before, var after] || Split(before) is not (var cause, var happening) || Split(after) is not (var who, var does))
            throw new FormatException($"\"{sentence}\" is not like \"bell struck: vault opens\"");
        if (!Happenings.TryGetValue(happening, out var happensTo)) throw new FormatException($"\"{happening}\" is none of {string.Join(", ", Happenings.Keys)}");
        if (!Enum.TryParse<Deed>(does, ignoreCase: true, out var deed)) throw new FormatException($"\"{does}\" is none of {string.Join(", ", Enum.GetNames<Deed>()).ToLowerInvariant()}");
        Thing[] causes = Called(cause), doers = Called(who);
        if (!causes.All(happensTo)) throw new FormatException($"\"{cause}\" is never {happening}");
        if (!doers.All(t => Can(t, deed))) throw new FormatException($"\"{who}\" never {does}");
        return new(cause, happening, who, deed);

        Thing[] Called(string name) => things.Where(t => t.Called == name).ToArray() is { Length: > 0 } found ? found : throw new FormatException($"nothing is called \"{name}\"");
    }

    static (string Name, string Word)? Split(string part) => part.LastIndexOf(' ') is > 0 and var at ? (part[..at].TrimEnd(), part[(at + 1)..]) : null;
}
