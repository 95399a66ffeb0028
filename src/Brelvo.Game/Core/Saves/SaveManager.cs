using System.Security.Cryptography;

namespace Brelvo.Game.Core.Saves;

/// <summary>
/// Keeps the game's memory. The first scene reads the save file; every scene tells its own listeners that all is loaded.
/// </summary>
public partial class SaveManager : MonoSingleton<SaveManager>
{
    /// <summary>False while the two events below are told, so nothing is saved from inside them.</summary>
    public static bool IsLoaded { get; private set; }

    /// <summary>
    /// Told in every scene, in this order, and then without listeners again: listen anew in each scene.
    /// </summary>
    public static readonly GameEvent OnBeforeDatabaseLoaded = new(), OnDatabaseLoaded = new();

    static readonly ISaveReader[] Readers = [.. Roles.All<ISaveReader>()];

    static bool _disabled, _isTellingLoaded;

    /// <summary>Does it now if the save is there, else as soon as it is.</summary>
    public static void WhenLoaded(Component listener, Action action)
    {
        if (IsLoaded || _isTellingLoaded) action(); else listener.Listen(OnDatabaseLoaded, action);
    }

    protected override void OnEnable() => _disabled = false;

    protected override void OnStart()
    {
        InitializeSave();
        Run(SoftSaveAllDatasCheck());
    }

    protected override void OnDisable()
    {
        _disabled = true;
        OnDatabaseLoaded.Clear();
    }

    protected override void OnApplicationPause(bool paused)
    {
        if (paused) SaveSettingsValues.IS_FROM_WIN_GAME_TO_MENU = false;
    }

    public void InitializeSave()
    {
        if (IsLoaded)
        {
            DebugLog.Write("Database was loaded and call event");
            Announce();
            return;
        }
        OpenStore();
        LoadDataAfterContinueGame();
        Scenes.Lasting.Add(new SceneObject("Save at the end") { Components = { new SaveAtTheEnd() } });
    }

    public void LoadDataAfterContinueGame()
    {
        if (IsLoaded) { Log.Error("Database was loaded!"); return; }
        LoadValues(isCloudSaveLoading: false);
        Announce();
    }

    static void Announce()
    {
        IsLoaded = false;
        foreach (var feature in Readers) Tell(feature.Read);
        Tell(OnBeforeDatabaseLoaded.Raise);
        _isTellingLoaded = true;
        Tell(OnDatabaseLoaded.Raise);
        _isTellingLoaded = false;
        OnDatabaseLoaded.Clear();
        OnBeforeDatabaseLoaded.Clear();
        IsLoaded = true;
    }

    // A feature that fails here must not keep the whole game from being saved.
    static void Tell(Action listener)
    {
        try { listener(); }
        catch (Exception error) { Log.Unhandled("the announcement of the loaded save", error); }
    }

    /// <summary>
    /// Reads every key anew, from the save file or from the downloaded cloud copy. False when the copy is no save: then
    /// nothing has changed.
    /// </summary>
    public static bool LoadValues(bool isCloudSaveLoading)
    {
        if (isCloudSaveLoading && !PrepareRestore()) return false;
        Log.Info("Start LoadValues");
        if (_store.Has(nameof(IS_SAVED))) IS_SAVED = _store.Get(nameof(IS_SAVED), true);
        else SaveValue(nameof(IS_SAVED), true);

        var source = isCloudSaveLoading ? CloudCopy()! : _store;
        Keys.Load(source);
        TakeOverOldValues();
        SaveSettingsValues.LoadSettings(source);
        SaveRewardsValues.Load(source);
        SaveDepositValues.Load(source);
        SaveMultiplayerValues.Load(source);
        SaveLaboratoryValues.Load(source);
        SavePolygonValues.Load(source);
        SaveQuestValues.Load(source);

        if (ID_CASES_COLLECTED.Count > 200) ID_CASES_COLLECTED = [];
        if (COLLECTED_PROMO == 0) COLLECTED_PROMO = COLLECTED_PROMOTIONAL_CODES.Count;
        if (USER_PROMO_ID2 == "") USER_PROMO_ID2 = DEFAULT_PROMO_ID = PromotionalCodeGenerator.NewUserID();
        if (SaveMultiplayerValues.RACER_SECRET == "") SaveMultiplayerValues.RACER_SECRET = RandomNumberGenerator.GetHexString(32);
        if (SaveSettingsValues.USERNAME.Trim() == "") SaveSettingsValues.USERNAME = $"Player {USER_PROMO_ID2}";
        return true;
    }

    // Earlier versions kept owned things as lists with repeated ids, and the balance in 32 bits.
    static void TakeOverOldValues()
    {
        if (SAVED_CASES.Count > 0) SAVED_CASES_DICTIONARY.Clear();
        CountInto(SAVED_CASES_DICTIONARY, SAVED_CASES);
        if (ALL_ITEMS_GOT.Count == 0) ALL_ITEMS_GOT.AddRange(SAVED_SKINS_ID);
        if (SAVED_SKINS_ID.Count > 0) SAVED_SKINS_ID_DICTIONARY.Clear();
        CountInto(SAVED_SKINS_ID_DICTIONARY, SAVED_SKINS_ID);
        CountInto(SAVED_HANDS_SKINS_ID_DICTIONARY, SAVED_HANDS_SKINS_ID);
        if (ALL_ITEMS_GOT_DICTIONARY.Count == 0) CountInto(ALL_ITEMS_GOT_DICTIONARY, ALL_ITEMS_GOT);

        if (CURRENCY > 0) CURRENCY_LONG = CURRENCY;
        CURRENCY = 0;
    }

    static void CountInto(IDictionary<int, int> counts, List<int> ids)
    {
        foreach (int id in ids) counts[id] = counts.TryGetValue(id, out int count) ? count + 1 : 1;
        ids.Clear();
    }
}
