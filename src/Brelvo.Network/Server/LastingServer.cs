using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;
using Brelvo.Network.Wire;

namespace Brelvo.Network.Server;

/// <summary>
/// A server for the local network that outlives the game which started it: whoever closes his game, the others race on. It is the same
/// program once more, without a window, and ends when nobody has played for a while.
/// </summary>
public static class LastingServer
{
    const string Role = "serve";

    static readonly TimeSpan LongestStart = TimeSpan.FromSeconds(5), LongestRest = TimeSpan.FromSeconds(10);
    static bool _isKnown;

    /// <summary>A program that may need one asks first of all whether it was started as one. Then it has served, and is to end.</summary>
    public static bool HasServed(string[] words)
    {
        _isKnown = true;
        if (words is not [Role, var log, var port]) return false;
        Serve(log, int.Parse(port));
        return true;
    }

    /// <summary>False when there is none: this program can't be one, or somebody else on this computer serves already.</summary>
    /// <param name="log">The file for its troubles.</param>
    public static bool Start(string log, int port = Protocol.Port)
    {
        if (!_isKnown) return false;
        string program = Environment.ProcessPath!;
        string[] words = [Role, log, $"{port}"];
        if (Path.GetFileNameWithoutExtension(program) == "dotnet") words = [Environment.GetCommandLineArgs()[0], .. words];
        try
        {
            // It has nothing of the game's console: who waits for its end would wait for the server too.
            using var server = Process.Start(new ProcessStartInfo(program, words)
            {
                CreateNoWindow = true, RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true,
            })!;
            using var output = server.StandardOutput;
            var ready = output.ReadLineAsync();
            return ready.Wait(LongestStart) && ready.Result != null;
        }
        catch (Win32Exception) { return false; }
    }

    static void Serve(string log, int port)
    {
        using var server = new SessionServer(new() { Port = port });
        if (!server.Start()) return;
        if (!OperatingSystem.IsWindows()) setsid(); // what ends the game's terminal doesn't end this
        using var end = new ManualResetEventSlim();
        using var stop = PosixSignalRegistration.Create(PosixSignal.SIGTERM, signal => { signal.Cancel = true; end.Set(); }); // the players are told
        Console.SetError(new StreamWriter(log) { AutoFlush = true });
        Console.WriteLine("Ready.");
        while (server.Rest < LongestRest && !end.Wait(500)) { }
    }

    [DllImport("libc")] static extern int setsid();
}
