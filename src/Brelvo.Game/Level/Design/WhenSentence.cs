/*
 * Reads one sentence into a cause, what happens to it, who answers and with which deed. Read cuts
 * it at the colon, Split cuts each half into name and word, and both are then checked against the
 * things of the stage. The result keeps names, not the things themselves.
 */
using Brelvo.Game.Gameplay;

namespace Brelvo.Game.Level.Design;

/// <summary>What sets off what on a stage: "closing time done: vault opens".</summary>
public sealed record WhenSentence(string Cause, string Happening, string Who, Deed Deed)
{
    public static readonly string[] Happenings = ["struck", "taken", "entered", "done"];

    /// <summary>Reads a sentence about these things. What is wrong with it is a <see cref="FormatException"/>.</summary>
    public static WhenSentence Read(string sentence, IEnumerable<Thing> things)
    {
        // Exactly one colon is allowed, so a name can't contain one.
        if (sentence.Split(':', StringSplitOptions.TrimEntries) is not [var before, var after]
            || Split(before) is not (var cause, var happening) || Split(after) is not (var who, var does))
            throw new FormatException($"\"{sentence}\" is not like \"bell struck: vault opens\"");
        if (!Happenings.Contains(happening)) throw new FormatException($"\"{happening}\" is none of {string.Join(", ", Happenings)}");
        if (!Enum.TryParse<Deed>(does, ignoreCase: true, out var deed))
            throw new FormatException($"\"{does}\" is none of {string.Join(", ", Enum.GetNames<Deed>()).ToLowerInvariant()}");
        // Several things may share a name, and then each of them must fit. Called throws when it
        // finds none, so the checks below never pass on an empty array.
        Thing[] causes = Called(cause), doers = Called(who);
        if (!causes.All(t => t.Happening == happening)) throw new FormatException($"\"{cause}\" is never {happening}");
        if (!doers.All(t => t.Can(deed))) throw new FormatException($"\"{who}\" never {does}");
        return new(cause, happening, who, deed);

        // Compares Called, not Name, because some kinds override it; capitals count.
        Thing[] Called(string name) =>
            things.Where(t => t.Called == name).ToArray() is { Length: > 0 } found
                ? found
                : throw new FormatException($"nothing is called \"{name}\"");
    }

    /// <summary>
    /// Cuts at the last space, so names may have several: "closing time done" gives "closing time"
    /// and "done". A lone word gives null.
    /// </summary>
    static (string Name, string Word)? Split(string part) => part.LastIndexOf(' ') is > 0 and var at ? (part[..at].TrimEnd(), part[(at + 1)..]) : null;
}
