namespace Brelvo.Game.App.Widgets;

/// <summary>The menu grows with the player: data/ui/menu.jsonc says when each part of it comes.</summary>
public static class MenuGrowth
{
    static Dictionary<string, Dictionary<string, int>>? _groups;
    static Dictionary<string, Dictionary<string, int>> Groups => _groups ??= DataFile.Read<Dictionary<string, Dictionary<string, int>>>("ui/menu.jsonc");

    static Dictionary<string, int>? _levels;
    static Dictionary<string, int> Levels => _levels ??= Groups.Values.SelectMany(group => group).ToDictionary();

    /// <summary>Without it no page of the menu comes, so the program looks for it before it begins.</summary>
    public static void Read() => _ = Groups;

    public static bool IsThere(string part) =>
        SaveManager.COMPLETED_LEVELS.Count >= Levels.GetValueOrDefault(part) || DebugParameters.GetAllLevelsOpenedInMenu();

    /// <summary>Codes are open, and the player has come so far.</summary>
    public static bool HasCodes => RemoteConfigController.PromoCodesEnabled && IsThere("codes");

    /// <summary>It came since the player was in it last.</summary>
    public static bool IsNew(string part) => Levels.ContainsKey(part) && !SaveManager.TUTORIALS_COMPLETED.Contains(part);

    /// <summary>So many pages came since the player was in the menu last.</summary>
    public static int NewPages => Groups["pages"].Keys.Count(page => IsThere(page) && IsNew(page));

    public static void Visit(string part) { if (IsNew(part)) SaveManager.TUTORIALS_COMPLETED.Add(part); }
}
