/*
 * Keeps the balance of likes directly in the save's static fields, so there is no second copy to
 * hold in step. Earn and Spend change it through Balance and only then raise their events.
 */
namespace Brelvo.Game.Core.Wallets;

/// <summary>What other players give.</summary>
public static class LikesWallet
{
    /// <summary>Where it came from or went, and how much.</summary>
    public static readonly GameEvent<string, int> OnEarn = new(), OnSpend = new();
    public static readonly GameEvent OnValueChanged = new();

    public static int Get() => SaveMultiplayerValues.LIKES;
    public static bool IsEnough(int value) => SaveMultiplayerValues.LIKES >= value;

    public static void Earn(string earnFrom, int value, bool playSound)
    {
        Balance.Add(ref SaveMultiplayerValues.LIKES, value);
        // The total for all time grows with each gain, and Spend leaves it alone.
        Balance.Add(ref SaveMultiplayerValues.RECEIVED_LIKES_FOR_ALL_TIME, value);
        OnEarn.Raise(earnFrom, value);
        OnValueChanged.Raise();
        if (playSound) SoundPlayer.Instance?.MetalJingle8();
    }

    public static void Spend(string itemName, int value)
    {
        // Something free ends here, so it raises neither event.
        if (value == 0) return;
        // A failed take is only logged and the caller isn't told, so ask IsEnough before handing
        // anything out.
        if (!Balance.Take(ref SaveMultiplayerValues.LIKES, value)) { Log.Error("Not enough Currency in Wallet!"); return; }
        OnSpend.Raise(itemName, value);
        OnValueChanged.Raise();
    }
}
