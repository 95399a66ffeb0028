namespace Brelvo.Game.Core.Wallets;

/// <summary>The arithmetic that all wallets share.</summary>
static class Balance
{
    /// <summary>A balance that has grown to its largest number stays there.</summary>
    public static void Add<T>(ref T balance, T value) where T : IBinaryInteger<T> =>
        balance = T.CreateSaturating(Int128.CreateChecked(balance) + Int128.CreateChecked(value));

    /// <summary>False, and nothing taken, when the balance doesn't hold this much.</summary>
    public static bool Take<T>(ref T balance, T value) where T : INumber<T>
    {
        if (value < T.Zero || !(balance >= value)) return false;
        balance -= value;
        return true;
    }
}
