using System.Buffers.Binary;
using System.Security.Cryptography;

namespace Brelvo.Network.Wire;

/// <summary>
/// Nobody on the way can read or change what client and server say: both make a key of their own, agree on a secret, and seal
/// every message with it. A message is its number (8 bytes), its mark (16) and the sealed text.
/// </summary>
sealed class Seal : IDisposable
{
    public const int KeySize = 64, SaltSize = 16, Overhead = 24;

    readonly AesGcm _ours, _theirs;
    ulong _sent, _received;
    byte[] _out = new byte[256];

    public Seal(ECDiffieHellman own, ReadOnlySpan<byte> otherKey, ReadOnlySpan<byte> salt, bool isServer)
    {
        using var other = ECDiffieHellman.Create(new ECParameters
        {
            Curve = ECCurve.NamedCurves.nistP256,
            Q = { X = otherKey[..32].ToArray(), Y = otherKey[32..KeySize].ToArray() },
        });
        Span<byte> keys = stackalloc byte[64];
        HKDF.DeriveKey(HashAlgorithmName.SHA256, own.DeriveKeyFromHash(other.PublicKey, HashAlgorithmName.SHA256), keys, salt, []);
        var (first, second) = (new AesGcm(keys[..32], 16), new AesGcm(keys[32..], 16));
        (_ours, _theirs) = isServer ? (first, second) : (second, first);
    }

    public static ECDiffieHellman NewKey() => ECDiffieHellman.Create(ECCurve.NamedCurves.nistP256);

    public static byte[] PublicPart(ECDiffieHellman key) => key.ExportParameters(false).Q is var q ? [.. q.X!, .. q.Y!] : [];

    /// <summary>The result is good until the next call.</summary>
    public ReadOnlySpan<byte> Close(ReadOnlySpan<byte> text, bool isSteady)
    {
        if (_out.Length < text.Length + Overhead) _out = new byte[text.Length + Overhead + 256];
        Span<byte> nonce = stackalloc byte[12];
        BinaryPrimitives.WriteUInt64LittleEndian(nonce, ++_sent);
        Mark(nonce, isSteady);
        nonce[..8].CopyTo(_out);
        _ours.Encrypt(nonce, text, _out.AsSpan(Overhead, text.Length), _out.AsSpan(8, 16));
        return _out.AsSpan(0, text.Length + Overhead);
    }

    /// <summary>
    /// Opens the message in its place. In a steady stream no message may come twice. Beside it anybody can send something in the other's
    /// name: false then.
    /// </summary>
    public bool Open(NetDataReader message, bool isSteady)
    {
        if (!isSteady && message.AvailableBytes < Overhead) return false;
        Span<byte> nonce = stackalloc byte[12];
        var sealedText = message.GetRemainingBytesSegment();
        sealedText.AsSpan(0, 8).CopyTo(nonce);
        ulong number = BinaryPrimitives.ReadUInt64LittleEndian(nonce);
        if (isSteady && number <= _received) throw new InvalidDataException("An old message came again.");
        Mark(nonce, isSteady);
        try { _theirs.Decrypt(nonce, sealedText.AsSpan(Overhead), sealedText.AsSpan(8, 16), sealedText.AsSpan(Overhead)); }
        catch (AuthenticationTagMismatchException) when (!isSteady) { return false; }
        if (isSteady) _received = number;
        message.SetSource(sealedText.Array!, sealedText.Offset + Overhead, sealedText.Offset + sealedText.Count);
        return true;
    }

    // What was said in the steady stream can't be said again beside it.
    static void Mark(Span<byte> nonce, bool isSteady) => nonce[8] = isSteady ? (byte)1 : (byte)0;

    public void Dispose()
    {
        _ours.Dispose();
        _theirs.Dispose();
    }
}
