using System.Diagnostics;
using Brelvo.Network.Server;

namespace Brelvo.Crowd;

/// <summary>This program starts itself again in other roles.</summary>
static class Programs
{
    public static Process Start(params string[] role) => Process.Start(new ProcessStartInfo(Environment.ProcessPath!,
        Environment.ProcessPath!.EndsWith("dotnet") ? [typeof(Programs).Assembly.Location, .. role] : role)
    {
        RedirectStandardInput = true, RedirectStandardOutput = true,
    })!;

    /// <summary>A server until the input ends. It says its port first.</summary>
    public static int Serve()
    {
        using var server = new SessionServer(new() { Port = 0, PlayersPerSession = 11, Connections = 5000, ConnectionsPerAddress = 5000 });
        if (!server.Start()) return 1;
        Console.WriteLine(server.Port);
        while (Console.ReadLine() is { }) { }
        return 0;
    }
}
