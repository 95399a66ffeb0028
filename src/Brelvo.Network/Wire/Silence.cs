namespace Brelvo.Network.Wire;

/// <summary>The library writes a line for every packet that it can't send or read. Noise must not fill a disk.</summary>
sealed class Silence : INetLogger
{
    public void WriteNet(NetLogLevel level, string str, params object[] args) { }
}
