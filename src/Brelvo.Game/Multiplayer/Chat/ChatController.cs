using Brelvo.Game.Gameplay;
using Brelvo.Game.Multiplayer.Racers;
using Brelvo.Game.Multiplayer.Windows;

namespace Brelvo.Game.Multiplayer.Chat;

/// <summary>The chat of a race: what the racers write, and what the game tells them between the lines. Every panel shows the same.</summary>
public sealed class ChatController : MonoSingleton<ChatController>
{
    /// <summary>There is a new line.</summary>
    public static readonly GameEvent OnLine = new();

    /// <summary>Nothing for who runs alone.</summary>
    public static ChatController? OfRace => MultiplayerController.Race == null ? null : InstanceOrNone;

    static ChatRules Rules => ChatRules.All;

    readonly List<ChatMessage> _lines = [];
    double _nextLineAt;

    /// <summary>The oldest first.</summary>
    public IReadOnlyList<ChatMessage> Lines => _lines;

    /// <summary>Lines of others that came since the player last looked.</summary>
    public int Unread { get; internal set; }

    static double BanSecondsLeft =>
        (double)Rules.BanSeconds * SaveMultiplayerValues.CHAT_BAN_COUNT - Utilities.Since(ref SaveMultiplayerValues.LAST_TIME_CHAT_BAN).TotalSeconds;

    protected override void OnEnable()
    {
        if (MultiplayerController.Race == null) return;
        Listen(GameEventsManager.OnLevelDataInitialized, _ => Tell("chat.welcome"));
        Listen(MultiplayerEventsManager.OnGetChatMessage, GetChatMessage);
        Listen(MultiplayerEventsManager.OnNetworkPlayerInitialized, player => Tell("chat.joined", player.PlayerName));
        Listen(MultiplayerEventsManager.OnNetworkPlayerDespawned, player =>
        {
            if (player.Network.Session.IsConnected) Tell("chat.left", player.PlayerName); // else it is I who has left
        });
        Listen(MultiplayerEventsManager.OnGetLike, (sender, liked) => Tell("chat.like", sender.PlayerName, liked.PlayerName));
        Listen(MultiplayerEventsManager.OnLikeCaseSpawned, NotifyLikesCaseSpawn);
        Listen(MultiplayerEventsManager.OnLikeCaseDespawned, NotifyLikesCaseCollected);
    }

    /// <summary>The player has written a line. False when it should stay in his field, because he may send it later or shorter.</summary>
    public bool InputSubmitted(string text)
    {
        if (MultiplayerController.Race?.GetStateAuthorityPlayer() is not { } me) return false;
        if (BanSecondsLeft > 0) return Refuse("chat.banned", Time(BanSecondsLeft));
        if (Clock.RealNow < _nextLineAt) return Refuse("chat.wait", Math.Ceiling(_nextLineAt - Clock.RealNow));
        if (text.Length >= Rules.MostCharacters) return Refuse("chat.too_long");
        if (ContainsSpam(text))
        {
            SaveMultiplayerValues.CHAT_BAN_COUNT++;
            SaveMultiplayerValues.LAST_TIME_CHAT_BAN = Clock.Utc;
            SaveManager.SaveAllDatas();
            Refuse("chat.rude", text, Time(BanSecondsLeft));
            return true;
        }
        if (!me.SendChatMessage(text)) return Refuse("chat.too_long");
        Say(me, text);
        MultiplayerEventsManager.SubmitChatMessage(text);
        _nextLineAt = Clock.RealNow + Rules.WaitSeconds;
        Sounds.Play("message 2", .2f);
        return true;
    }

    void GetChatMessage(string text, NetworkPlayer sender)
    {
        if (string.IsNullOrWhiteSpace(text)) return;
        Unread++;
        Say(sender, text);
        Sounds.Play("message 1", .2f);
    }

    // His own words, so to say.
    void NotifyLikesCaseSpawn(LikesCase likes)
    {
        if (likes.GetBelongsPlayer() is not { } owner) return;
        Add(new(RacerView.Of(owner), Text("chat.case", likes.RewardValue, likes.StageIndex + 1), IsNews: true));
    }

    void NotifyLikesCaseCollected(ICollectable thing)
    {
        if (thing is not LikesCase likes || likes.GetBelongsPlayer() is not { } owner) return;
        Add(new(null, Text("chat.case_found", likes.RewardValue, owner.PlayerName, likes.StageIndex + 1), IsNews: true));
    }

    /// <summary>Whether a rude word stands in it, also inside a longer one. Very short ones only count alone.</summary>
    public static bool ContainsSpam(string text)
    {
        const int Short = 2;
        string line = text.ToLowerInvariant();
        string[] words = line.Split(Separators);
        return Rules.SpamFilter.ToLowerInvariant().Split(Separators, StringSplitOptions.RemoveEmptyEntries)
            .Any(rude => rude.Length > Short ? line.Contains(rude, StringComparison.Ordinal) : words.Contains(rude));
    }

    static readonly char[] Separators = [' ', '_', ',', ';'];

    bool Refuse(string key, params object[] values)
    {
        Add(new(null, Text(key, values), Tone: key == "chat.wait" ? Theme.Status.Warning : Theme.Status.Danger));
        Sounds.Play("Error message");
        return false;
    }

    void Say(NetworkPlayer from, string text) => Add(new(RacerView.Of(from), text, $"{Clock.Local:HH:mm}"));
    void Tell(string key, params object[] values) => Add(new(null, Text(key, values)));

    void Add(ChatMessage line)
    {
        if (line.IsNews && _lines is [.., { IsNews: true }]) _lines.RemoveAt(_lines.Count - 1);
        _lines.Add(line);
        if (_lines.Count >= Rules.Lines) _lines.RemoveAt(0);
        OnLine.Raise();
    }

    static string Text(string key, params object[] values) => string.Format(LocalizationManager.GetLocalization(key), values);
    static string Time(double seconds) => AbbrevationUtility.AbbreviateTimeHoursMinutesSeconds(Math.Ceiling(seconds));
}
