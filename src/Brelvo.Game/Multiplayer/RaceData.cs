/*
 * Reads the rules of races and of the chat from their data files into shared records. Each is kept
 * in a static All, filled once, and nothing here reads it again.
 */
using Brelvo.Game.Level.Goals;

namespace Brelvo.Game.Multiplayer;

/// <summary>
/// NetworkPlayer sends the number of a colour as ColorID, so another order here gives the same
/// colours other numbers.
/// </summary>
public enum NetworkPlayerColor { Red, Green, Blue, Yellow, Violet, White, LightBlue, Pink, Orange, Turquiose }

/// <summary>What designers set for races. What each value means stands in data/multiplayer/races.jsonc.</summary>
public sealed record RaceData(Dictionary<NetworkPlayerColor, Color> Colours, RoomRules Room, string[][] Daily, DailyGift[] Gifts, DailyGift AllThree)
{
    public static readonly RaceData All = DataFile.Read<RaceData>("multiplayer/races.jsonc");

    /// <summary>
    /// Throws KeyNotFoundException for a colour that the file's Colours leave out, so each one
    /// handed to a racer needs its entry there.
    /// </summary>
    public static Color Of(NetworkPlayerColor colour) => All.Colours[colour];
}

public sealed record RoomRules(
    int Players, float StartSeconds, float CloseSeconds, int LikesToGive, int HitLikes, float HitSeconds, int LoseLikes, float LoseSeconds,
    int MostCases, int MostLikes, int LeaveLikes, float LeaveSeconds, int RecordLikes, float LeastTime);

public sealed record DailyGift(string Id, int Likes = 0, string? Case = null, int Count = 0) : Gift(Likes: Likes, Case: Case, Count: Count)
{
    public MenuLevelRewardInformation.RewardValue Reward() => Reward(Id);
}

/// <summary>The same for the chat: data/multiplayer/chat.jsonc.</summary>
public sealed record ChatRules(int MostCharacters, float WaitSeconds, float BanSeconds, int Lines, string SpamFilter)
{
    public static readonly ChatRules All = DataFile.Read<ChatRules>("multiplayer/chat.jsonc");
}
