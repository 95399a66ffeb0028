namespace Brelvo.Network.Wire;

/// <summary>What a message is made of: orders, one after the other. Most mean the same in both directions.</summary>
enum Order : byte
{
    /// <summary>To the server: how it should choose, a proof of who comes, and the properties of the session wanted.</summary>
    Join = 1,
    /// <summary>From the server: everything about the session. To it, from the master: its flags and properties.</summary>
    Info,
    /// <summary>Id, template, position, rotation, values.</summary>
    Spawn,
    Despawn,
    /// <summary>Id, values.</summary>
    Values,
    /// <summary>Id, sequence, values of which only the newest matter.</summary>
    Fast,
    /// <summary>From the server also the player who calls; then id, part, call, length, arguments.</summary>
    Call,
    /// <summary>To the server: the same as in <see cref="Join"/>, but the sender stays outside. The answer has no players when nothing fits.</summary>
    Look,
    /// <summary>To the server: an id. Its owner's last word on it outlasts him: for who comes later it comes, and goes at once.</summary>
    Keep,
    /// <summary>To the server, as the last order of all. It closes the line; closed from here, what is still on its way would be lost.</summary>
    Leave,
}

static class Protocol
{
    /// <summary>First of all a client says this. Raise the last digits when the orders change, or what a racer can tell.</summary>
    public const uint Greeting = 0x5E55_0008;
    public const int Port = 7878;

    public const float Tick = 1 / 60f;
    /// <summary>Every second tick everything that waits goes out, in one packet if it can.</summary>
    public const int SendEvery = 2;
    public const int SendMilliseconds = (int)(1000 * Tick * SendEvery);
    /// <summary>Milliseconds after which nobody waits for the other any more. Until then he runs on and notices nothing.</summary>
    public const int LongestSilence = 10_000;
    /// <summary>The same for who has come once more meanwhile: nobody who is there is silent for so long.</summary>
    public const int Silence = 2000;
    /// <summary>An order of this length can still join a message as long as this, and both fit into one packet.</summary>
    public const int FastSize = 450;
    /// <summary>No further order joins a longer message of those that must arrive.</summary>
    public const int SteadySize = 900;

    public const int CallHeader = 8, CallSize = 512, ValueSize = 130, NameSize = 64, Properties = 16;

    /// <summary>An object's id says whose it is.</summary>
    public static int OwnerOf(uint id) => (int)(id >> 16);
}
