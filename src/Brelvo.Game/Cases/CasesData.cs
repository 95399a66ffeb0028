namespace Brelvo.Game.Cases;

/// <summary>All kinds of cases. There are none yet.</summary>
public static class CasesData
{
    public static CaseInfo? GetCaseInfoByID(int id) => null;
}
