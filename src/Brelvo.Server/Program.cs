/*
 * Runs a session server until SIGTERM or SIGINT arrives, and returns 1 when the port is unreadable
 * or the start fails. The signal handler only sets an event; the main thread wakes from its wait,
 * returns 0 and disposes the server on the way out.
 */
using System.Runtime.InteropServices;
using Brelvo.Network.Server;

// The server on which players meet:  ./server [PORT]
var settings = new ServerSettings();
if (args is [var text, ..])
{
    if (!ushort.TryParse(text, out ushort port)) { Console.Error.WriteLine($"\"{text}\" is no port."); return 1; }
    settings = settings with { Port = port };
}

using var server = new SessionServer(settings);
if (!server.Start()) { Console.Error.WriteLine($"Port {settings.Port} is taken."); return 1; }
Console.WriteLine($"Listening on UDP port {server.Port}.");

var end = new ManualResetEventSlim();
using var stop = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
var (sessions, players) = (0, 0);
// Wait gives false after each minute without a signal; a line is then printed only if a count
// differs from the last one printed, so an empty server stays quiet.
while (!end.Wait(TimeSpan.FromMinutes(1)))
    if ((sessions, players) != (server.Sessions, server.Players))
        Console.WriteLine($"{DateTime.UtcNow:u} {sessions = server.Sessions} sessions, {players = server.Players} players");
return 0;

void End(PosixSignalContext signal)
{
    signal.Cancel = true; // the program ends below, after everybody has been told
    end.Set();
}
