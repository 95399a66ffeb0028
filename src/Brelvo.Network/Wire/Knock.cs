using System.Diagnostics;

namespace Brelvo.Network.Wire;

/// <summary>
/// What is said before there is a connection: somebody asks, and the server sends the same back, filled in. So no answer is longer than its
/// question.
/// </summary>
/// <param name="Server">The number by which a server is known, whatever way it answers.</param>
/// <param name="Age">For how many milliseconds it has been there.</param>
/// <param name="Ticket">A server lets in only who shows it. Nobody has it but who gets mail at his address.</param>
readonly record struct Knock(long When, long Server = 0, long Age = 0, long Ticket = 0)
{
    const int Size = 4 + 4 * sizeof(long);

    /// <summary>In milliseconds of the clock of who asked, for him alone.</summary>
    public long Asked => (long)Stopwatch.GetElapsedTime(0, When).TotalMilliseconds;
    public int Ping => (int)Stopwatch.GetElapsedTime(When).TotalMilliseconds;

    public static NetDataWriter Question() => new Knock(Stopwatch.GetTimestamp()).Write();

    public NetDataWriter Write()
    {
        var to = new NetDataWriter();
        to.Put(Protocol.Greeting);
        to.Put(When);
        to.Put(Server);
        to.Put(Age);
        to.Put(Ticket);
        return to;
    }

    /// <summary>Nothing when it is something else.</summary>
    public static Knock? Read(NetDataReader from) =>
        from.AvailableBytes == Size && from.GetUInt() == Protocol.Greeting ? new(from.GetLong(), from.GetLong(), from.GetLong(), from.GetLong()) : null;
}
