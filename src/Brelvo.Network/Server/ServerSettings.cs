namespace Brelvo.Network.Server;

public sealed record ServerSettings
{
    public int Port { get; init; } = Regions.LocalPort;
    public int PlayersPerSession { get; init; } = 10;
    /// <summary>As many as one processor core serves well.</summary>
    public int Connections { get; init; } = 1000;
    /// <summary>Players of one household or school share an address.</summary>
    public int ConnectionsPerAddress { get; init; } = 50;
}
