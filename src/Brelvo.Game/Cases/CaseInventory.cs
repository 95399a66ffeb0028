namespace Brelvo.Game.Cases;

/// <summary>The player's cases. They lie in the save; here they come and go.</summary>
public static class CaseInventory
{
    /// <summary>Cases of this kind came in, or were taken out for whatever reason.</summary>
    public static readonly GameEvent<CaseInfo> OnAddCase = new(), OnRemovedCase = new();
    /// <summary>One was taken out to be opened, or several at once.</summary>
    public static readonly GameEvent<CaseInfo> OnOpenCase = new();
    public static readonly GameEvent<CaseInfo, int> OnOpenMultipleCase = new();

    /// <summary>The section of the menu where they lie.</summary>
    const string Section = "cases.yours";

    static OrderedDictionary<int, int> Owned => SaveManager.SAVED_CASES_DICTIONARY;

    /// <summary>Whoever is new gets the first cases. Who has been in the menu has had them, also if he gave them away unopened.</summary>
    public static void Initialize()
    {
        if (Owned.Count > 0 || SaveManager.CASES_OPENED > 0 || SaveManager.VERSION_INITIALIZATIONS.Count > 0) return;
        foreach (var (id, count) in CasesData.Start.Cases) Keep(id, count);
    }

    public static void AddCaseToInventory(CaseInfo? caseInfo) => AddMultipleCasesToInventory(caseInfo, 1);
    public static void AddMultipleCasesToInventory(CaseInfo? caseInfo, int count) { if (caseInfo != null) AddCaseToInventory(caseInfo.ID, count); }

    public static void AddCaseToInventory(int id, int count)
    {
        if (Keep(id, count)) Sounds.Play("Metal Jingle 8");
    }

    static bool Keep(int id, int count)
    {
        if (!CasesData.IsExistsCaseID(id)) { Log.Error($"Case ID is wrong! {id}"); return false; }
        Owned[id] = Owned.GetValueOrDefault(id) + count;
        MenuNews.Add(Section, count);
        OnAddCase.Raise(CasesData.GetCaseInfoByID(id)!);
        return true;
    }

    public static bool RemoveCase(int id) => RemoveMultipleCase(id, 1);

    /// <summary>False, and nothing taken, when there are fewer.</summary>
    public static bool RemoveMultipleCase(int id, int countCases)
    {
        int left = CountCasesInInventoryByID(id) - countCases;
        if (countCases < 1 || left < 0) return false;
        if (left > 0) Owned[id] = left;
        else Owned.Remove(id);
        MenuNews.Look(Section); // who opens one knows of them
        SaveManager.SaveAllDatas();
        if (CasesData.GetCaseInfoByID(id) is { } caseInfo) OnRemovedCase.Raise(caseInfo);
        return true;
    }

    public static void OpenCase(int id) => OpenMultipleCase(id, 1);

    /// <summary>
    /// Draws first and then takes the cases, so that nothing is lost whatever happens. Nothing happens while a reel rolls, or when there
    /// are fewer.
    /// </summary>
    public static void OpenMultipleCase(int id, int count)
    {
        if (CaseStore.IsScrollingCase || count < 1 || CountCasesInInventoryByID(id) < count || CasesData.GetCaseInfoByID(id) is not { } caseInfo) return;
        CaseOpener.Open(caseInfo, count);
        RemoveMultipleCase(id, count);
        if (count == 1) OnOpenCase.Raise(caseInfo); else OnOpenMultipleCase.Raise(caseInfo, count);
        if (!CaseStore.IsScrollingCase) CaseOpener.GetRewardAfterScroll(true); // nobody had a reel to show
    }

    /// <summary>To look into it without opening it.</summary>
    public static void ShowCase(int id) { if (CasesData.GetCaseInfoByID(id) is { } caseInfo) CaseStore.OpenCaseWindow(caseInfo); }

    /// <summary>How many of each kind, in the order in which they came. A kind that is no longer made isn't among them.</summary>
    public static Dictionary<CaseInfo, int> GetAllCasesInInventory() =>
        Owned.Where(c => CasesData.IsExistsCaseID(c.Key)).ToDictionary(c => CasesData.GetCaseInfoByID(c.Key)!, c => c.Value);

    public static Dictionary<int, int> GetAllCaseIdsInInventory() => new(Owned);
    public static bool ContainsInInventory(int caseId) => Owned.ContainsKey(caseId);
    public static int CountCasesInInventoryByID(int id) => Owned.GetValueOrDefault(id);
    public static int CountAllCasesInInventory() => Owned.Values.Sum();
}
