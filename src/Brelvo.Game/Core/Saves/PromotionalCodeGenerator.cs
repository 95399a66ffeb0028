namespace Brelvo.Game.Core.Saves;

/// <summary>The numbers by which players know each other.</summary>
public static class PromotionalCodeGenerator
{
    /// <summary>Seven digits. Not from the game's own dice, whose throws may repeat from player to player.</summary>
    public static string NewUserID() => $"{Random.Shared.Next(1_000_000, 10_000_000)}";

    /// <summary>After a restore two devices hold the same save; this one goes on under a number of its own.</summary>
    public static string NextCloudSaveID() => SaveManager.USER_PROMO_ID2 = NewUserID();
}
