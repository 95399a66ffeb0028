/*
 * Writes and reads packed numbers, vectors, rotations and session properties, each writer matched
 * by a reader that takes the fields in the same order. Nothing in the message says where a field
 * starts, so both halves of a pair must change together. Components of vectors and rotations pass
 * through Compressed before they are packed.
 */
namespace Brelvo.Network.Wire;

/// <summary>How numbers travel. There are only whole ones, so none is ever infinite or no number at all.</summary>
static class Packing
{
    /// <summary>Small numbers take one byte, larger ones as many as they need.</summary>
    public static void PutPacked(this NetDataWriter to, long value)
    {
        // The sign moves to the lowest bit, so small negative numbers stay short too: -1 becomes
        // 1, and 64 becomes 128, which goes out as the bytes 128 and 1.
        ulong rest = (ulong)(value << 1 ^ value >> 63);
        for (; rest > 127; rest >>= 7) to.Put((byte)(rest | 128));
        to.Put((byte)rest);
    }

    public static long GetPacked(this NetDataReader from)
    {
        ulong value = 0;
        // Ten bytes, the last at shift 63, are enough for 64 bits; when even that one says that
        // more follows, it throws.
        for (int shift = 0; shift < 64; shift += 7)
        {
            byte next = from.GetByte();
            value |= (ulong)(next & 127) << shift;
            if (next < 128) return (long)(value >> 1) ^ -(long)(value & 1);
        }
        throw new InvalidDataException("A number doesn't end.");
    }

    /// <summary>
    /// A number beyond 32 bits wraps round instead of throwing.
    /// </summary>
    public static int GetPackedInt(this NetDataReader from) => unchecked((int)from.GetPacked());

    public static void Put(this NetDataWriter to, Vector3 value)
    {
        for (int i = 0; i < 3; i++) to.PutPacked(Compressed.Encode(value[i]));
    }

    public static void Put(this NetDataWriter to, Quaternion value)
    {
        for (int i = 0; i < 4; i++) to.PutPacked(Compressed.Encode(value[i]));
    }

    public static float GetCompressed(this NetDataReader from) => Compressed.Decode(from.GetPackedInt());
    public static Vector3 GetVector(this NetDataReader from) => new(from.GetCompressed(), from.GetCompressed(), from.GetCompressed());
    public static Quaternion GetQuaternion(this NetDataReader from) =>
        new(from.GetCompressed(), from.GetCompressed(), from.GetCompressed(), from.GetCompressed());

    /// <summary>Texts of others stand in a line: none breaks it, or holds what can't be seen.</summary>
    public static string InLine(this string text) => text.Any(char.IsControl) ? string.Concat(text.Where(letter => !char.IsControl(letter))) : text;

    public static void Put(this NetDataWriter to, IReadOnlyDictionary<string, SessionValue> properties)
    {
        to.Put((byte)properties.Count);
        foreach (var (key, value) in properties)
        {
            to.Put(key);
            to.Put(value.Text != null);
            if (value.Text != null) to.Put(value.Text); else to.Put(value.Number);
        }
    }

    public static Dictionary<string, SessionValue> GetProperties(this NetDataReader from)
    {
        int count = from.GetByte();
        if (count > Protocol.Properties) throw new InvalidDataException("Too many properties.");
        var properties = new Dictionary<string, SessionValue>(count);
        // A key that comes twice keeps its later value. The flag after the key tells a text from a
        // number.
        for (; count > 0; count--)
            properties[from.GetString(Protocol.NameSize)] = from.GetBool() ? from.GetString(Protocol.NameSize) : from.GetInt();
        return properties;
    }
}
