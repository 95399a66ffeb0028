using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;

namespace Brelvo.Game.Core.Saves;

/// <summary>What a code brings. Codes that are on their way hold these numbers.</summary>
public enum PromotionalCodeRewardType { None, Item, Case, Likes, Vip, StarterKit, NoAds, Tester, Patron, ActiveCommunity, YouTuber }

/// <param name="Value">The number of the item or case, or how many likes.</param>
public readonly record struct PromotionalCode(PromotionalCodeRewardType Type, int Value = 0);

/// <summary>
/// The numbers by which players know each other, and the codes that bring a gift to one of them. No server has to know a code: the gift stands in
/// its twelve letters, with a seal that only fits the number of whom it is meant for. One wrong letter breaks the seal.
/// </summary>
public static class PromotionalCodeGenerator
{
    const int Letters = 12, LetterBits = 5, SealBits = 22, SaltBits = 10, ValueBits = 24, GiftBits = Letters * LetterBits - SealBits;

    /// <summary>None of them is taken for another; <see cref="Mistaken"/> ones are read as what stands below them.</summary>
    const string Alphabet = "0123456789ABCDEFGHJKMNPQRSTVWXYZ";
    const string
        Mistaken = "OILАВЕКМНОРСТУХ", // the last ones come from a Russian keyboard
        Meant = "011ABEKMH0PCTYX";

    /// <summary>Seven digits. Not from the game's own dice, whose throws may repeat from player to player.</summary>
    public static string NewUserID() => $"{Random.Shared.Next(1_000_000, 10_000_000)}";

    /// <summary>After a restore two devices hold the same save; this one goes on under a number of its own.</summary>
    public static string NextCloudSaveID() => SaveManager.USER_PROMO_ID2 = NewUserID();

    /// <summary>A new code for the player with this number.</summary>
    public static string Write(PromotionalCode gift, string player)
    {
        string code;
        do
        {
            ulong content = (((ulong)gift.Type << ValueBits | (uint)gift.Value) << SaltBits) | (uint)Random.Shared.Next(1 << SaltBits);
            ulong seal = Seal(content, player, SealBits), all = (content ^ Seal(seal, "", GiftBits)) << SealBits | seal;
            code = string.Concat(Enumerable.Range(1, Letters).Select(i => Alphabet[(int)(all >> (Letters - i) * LetterBits & Mask(LetterBits))]));
        }
        while (SaveManager.CREATED_PROMO_CODES.ContainsKey(code));
        return code;
    }

    /// <summary>What the code brings to the player with this number; nothing when it isn't for him, or no code at all.</summary>
    public static PromotionalCode Read(string code, string player)
    {
        ulong all = 0;
        if (code.Length != Letters) return default;
        foreach (char letter in code)
        {
            if (Alphabet.IndexOf(letter) is var value && value < 0) return default;
            all = all << LetterBits | (uint)value;
        }
        ulong seal = all & Mask(SealBits), content = all >> SealBits ^ Seal(seal, "", GiftBits);
        if (seal != Seal(content, player, SealBits)) return default;
        return new((PromotionalCodeRewardType)(content >> (ValueBits + SaltBits)), (int)(content >> SaltBits & Mask(ValueBits)));
    }

    /// <summary>What a code that the player has used brought him.</summary>
    public static PromotionalCodeRewardType Check(string code) => Read(code, SaveManager.USER_PROMO_ID2).Type;

    /// <summary>The code as it was meant, however it was typed.</summary>
    public static string Plain(string typed) => string.Concat(
        typed.ToUpperInvariant().Where(char.IsLetterOrDigit).Select(letter => Mistaken.IndexOf(letter) is >= 0 and var i ? Meant[i] : letter));

    /// <summary>In groups of four, to be read out.</summary>
    public static string Spoken(string code) => string.Join('-', code.Chunk(4).Select(group => new string(group)));

    static ulong Mask(int bits) => (1ul << bits) - 1;

    static ulong Seal(ulong content, string player, int bits) =>
        Mask(bits) & BinaryPrimitives.ReadUInt64LittleEndian(
            HMACSHA256.HashData(Encoding.UTF8.GetBytes(DebugParameters.CodeKey), Encoding.UTF8.GetBytes(FormattableString.Invariant($"{content}/{player}"))));
}
