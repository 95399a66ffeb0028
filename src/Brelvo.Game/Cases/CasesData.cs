namespace Brelvo.Game.Cases;

/// <summary>All kinds of cases.</summary>
public static class CasesData
{
    /// <summary>What a new player finds: so many of each case, and his first patterns.</summary>
    public sealed record Belongings(Dictionary<int, int> Cases, int[] Patterns);

    static List<CaseInfo>? _allCases;
    static Belongings? _start;

    public static List<CaseInfo> AllCases => _allCases ??= DataFile.Read<List<CaseInfo>>("cases/cases.jsonc");

    public static Belongings Start => _start ??= DataFile.Read<Belongings>("cases/start.jsonc");

    public static bool IsExistsCaseID(int id) => AllCases.Exists(c => c.ID == id);

    public static CaseInfo? GetCaseInfoByID(int id)
    {
        var found = AllCases.Find(c => c.ID == id);
        if (found == null) Log.Error("Case Info doesn't exist!");
        return found;
    }
}
