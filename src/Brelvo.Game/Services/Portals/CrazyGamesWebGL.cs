namespace Brelvo.Game.Services.Portals;

/// <summary>What another portal tells, and which room it shall lead its players back to.</summary>
public static class CrazyGamesWebGL
{
    public static readonly GameEvent OnInitializedUser = new();
    public static readonly GameEvent<string> OnLanguageInitialized = new();
    public static readonly GameEvent<Dictionary<string, string>> OnJoinRoom = new();

    public static string LanguageID { get; set; } = "";
    public static string Username { get; set; } = "";
    /// <summary>By the names of the session's properties.</summary>
    public static Dictionary<string, string> InviteRoomParameters { get; set; } = [];
    /// <summary>The menu shall open the lobby of that room.</summary>
    public static bool ContinueMultiplayerLobby { get; set; }
}
