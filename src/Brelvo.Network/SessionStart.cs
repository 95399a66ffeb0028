namespace Brelvo.Network;

/// <summary>Which session to enter. The server looks for an open one with equal properties, and else opens it.</summary>
public sealed class SessionStart
{
    public Dictionary<string, SessionValue> Properties { get; init; } = [];

    /// <summary>
    /// The code of a region. Empty: the first of the list that answers; so it is too when that region is silent and there may be a
    /// <see cref="Host"/>.
    /// </summary>
    public string Region { get; init; } = "";
    public Matchmaking Matchmaking { get; init; }

    /// <summary>Who comes back with the same one is the same person (<see cref="Session.PersonOf"/>). No other player ever hears it.</summary>
    public string Secret { get; init; } = "";

    /// <summary>A server that was found before; nobody has to search for it again.</summary>
    public Region? Server { get; init; }

    /// <summary>Only tells who is in such a session and what it is like. It isn't entered, and none is opened.</summary>
    public bool OnlyLooks { get; init; }

    /// <summary>No server answers at all: may start one for the local network. True when a second search is worth its time.</summary>
    public Func<Task<bool>>? Host { get; init; }
}

/// <summary>Which one of several fitting sessions.</summary>
public enum Matchmaking : byte { Fullest, Emptiest, Any }

public enum SessionState { New, Starting, Running, ShutDown }

public enum EndReason : byte
{
    None,
    /// <summary>This computer left.</summary>
    Left,
    /// <summary>No server answered.</summary>
    ConnectFailed,
    ServerLost,
    ServerFull,
    /// <summary>The server closed the line: it got too much, or what it doesn't understand.</summary>
    Refused,
}
