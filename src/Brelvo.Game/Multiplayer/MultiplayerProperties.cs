using Brelvo.Game.Level;
using Brelvo.Network;

namespace Brelvo.Game.Multiplayer;

/// <summary>By what a room is found: players meet when all of it is equal.</summary>
public static class MultiplayerProperties
{
    public const string LevelIdName = "lId", LevelModeName = "lm", CodeName = "c", OpenName = "o", DifficultyName = "dif", LevelBaseName = "lb";

    /// <summary>When the race began, in milliseconds of the session's age. Nobody looks for it: it is there for who comes later.</summary>
    internal const string BeganName = "b";

    /// <summary>Values of <see cref="OpenName"/>.</summary>
    public const string OpenedState = "ond", ClosedState = "cd";

    /// <summary>The code of a level's public room, and how that of a private one begins. Its name follows.</summary>
    public const string DefaultCodeState = "df", FriendsCodeState = "fr";

    /// <summary>The private room of this name; without a name the level's public one.</summary>
    public static string CodeOf(string room) => room == "" ? DefaultCodeState : FriendsCodeState + room;

    /// <summary>What its players call a private room; empty for others.</summary>
    public static string NameOf(string code) => code.StartsWith(FriendsCodeState, StringComparison.Ordinal) ? code[FriendsCodeState.Length..] : "";

    public static Dictionary<string, SessionValue> Of(LevelInformation level, string code) => new()
    {
        [LevelIdName] = level.LevelNumber, [LevelModeName] = (int)level.Mode, [CodeName] = code, [OpenName] = OpenedState,
        [DifficultyName] = (int)level.Difficulty, [LevelBaseName] = (int)level.LevelBase,
    };
}
