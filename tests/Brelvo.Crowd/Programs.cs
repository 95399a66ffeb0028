using System.Diagnostics;
using Brelvo.Network.Server;

namespace Brelvo.Crowd;

/// <summary>This program starts itself again in other roles.</summary>
public static class Programs
{
    public static Process Start(params string[] role) => Process.Start(new ProcessStartInfo("dotnet", [typeof(Programs).Assembly.Location, .. role])
    {
        RedirectStandardInput = true, RedirectStandardOutput = true,
    })!;

    /// <summary>A server until the input ends. It says its port first.</summary>
    internal static int Serve()
    {
        using var server = new SessionServer(new() { Port = 0, PlayersPerSession = 11, Connections = 5000, ConnectionsPerAddress = 5000 });
        if (!server.Start()) return 1;
        Console.WriteLine(server.Port);
        while (Console.ReadLine() is { }) { }
        return 0;
    }

    /// <summary>A game that opens a server, says whether there is one, and lives until its input ends.</summary>
    internal static int Open(int port)
    {
        Console.WriteLine(LastingServer.Start(Path.Combine(AppContext.BaseDirectory, "server.log"), port));
        while (Console.ReadLine() is { }) { }
        return 0;
    }
}
