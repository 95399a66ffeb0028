/*
 * Tests how progress is loaded, written to disk, recovered after damage and exchanged with the
 * cloud. Values live in static fields of SaveManager and its sister classes; SaveAllDatas takes
 * them to a file through SafeFile, and a new SaveManager loads them again. Restart plays the end
 * of the program and its next start on the same folder, optionally with a file text of the test's
 * choice. Writes can still be pending when a call returns, so SafeFile.Finish comes before the
 * tests look at or replace a file.
 */
using System.Reflection;
using System.Text;
using System.Text.Json;
using Brelvo.Engine.Storage;
using Brelvo.Engine.UI.Windows;
using Brelvo.Game.Cases;
using Brelvo.Game.Menu.Loading;
using Brelvo.Game.Menu.Selection;
using Brelvo.Game.MiniGames.Betting;
using Brelvo.Game.Services;

namespace Brelvo.Tests;

public sealed class SaveTests : Fresh, IDisposable
{
    /// <summary>
    /// The test framework builds a new instance for each test case, so each has a folder of its
    /// own.
    /// </summary>
    readonly string _folder = Directory.CreateTempSubdirectory("saves").FullName;
    string SaveFile => Path.Combine(_folder, "SaveFile.es3");

    public SaveTests() => UserFolder.Path = _folder;

    public void Dispose()
    {
        // A write that is still pending could otherwise meet a folder that is being deleted.
        SafeFile.Finish();
        Directory.Delete(_folder, true);
    }

    /// <summary>
    /// The manager loads during the frame that follows its creation, so handlers have to be added
    /// before this call if they are to hear of the load.
    /// </summary>
    static void Start() { Live(new SaveManager()); Frames(1); }

    /// <summary>
    /// The order matters. Pending writes are finished before the given text is put in place, or a
    /// late one would overwrite it, and the folder is set again after BeginAnew and before the new
    /// manager loads from it.
    /// </summary>
    void Restart(string? withSave = null)
    {
        BeginAnew();
        SafeFile.Finish();
        if (withSave != null) File.WriteAllText(SaveFile, withSave);
        UserFolder.Path = _folder;
        Start();
    }

    [Fact]
    public void A_first_start_has_the_defaults_and_announces_them_once()
    {
        var told = new List<string>();
        SaveManager.OnDatabaseLoaded.Add(() => told.Add($"loaded {SaveManager.IsLoaded}"));
        SaveManager.OnBeforeDatabaseLoaded.Add(() => told.Add("before"));
        Start();
        // IsLoaded is still false while the handlers of OnDatabaseLoaded run, so a handler can't
        // use it to learn that the values are there.
        Assert.Equal(["before", "loaded False"], told);
        Assert.Equal((5000, 1000, 1000, 85, true), (SaveManager.CURRENCY_LONG, SaveManager.EQUIPED_GLOVES_SKIN_ID, SaveManager.EQUIPED_CUSTOM_HANDS_BUFF_SKIN,
            SaveSettingsValues.FOV, SaveSettingsValues.HIDE_CHAT));
        Assert.Equal(100, (Clock.Utc - SaveMultiplayerValues.LAST_TIME_CHAT_BAN).TotalDays, 3);
        // The sign of a first start lasts as long as the program, though the file already knows better.
        Assert.False(SaveManager.IS_SAVED);
        Assert.True(SaveManager.LoadFromCache("IS_SAVED", false));
        SaveManager.SaveAllDatas();
        Restart();
        Assert.True(SaveManager.IS_SAVED);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Every_key_comes_back_after_a_restart()
    {
        Type[] holders = [typeof(SaveManager), typeof(SaveSettingsValues), typeof(SaveRewardsValues), typeof(SaveDepositValues),
            typeof(SaveMultiplayerValues), typeof(SaveLaboratoryValues), typeof(SavePolygonValues), typeof(SaveQuestValues)];
        // What was once kept in another form is converted, and two switches begin anew with every start.
        string[] converted = ["CURRENCY", "SAVED_SKINS_ID", "SAVED_CASES", "ALL_ITEMS_GOT", "SAVED_HANDS_SKINS_ID", "IS_HIDE_HUD", "HIDE_CHAT"];
        // In SaveManager just the fields marked with SavedAttribute count; in the other classes
        // each public static field that can be written does. A new field is covered without a
        // change here.
        var fields = holders.SelectMany(
            h =>
                h.GetFields(BindingFlags.Static | BindingFlags.Public).Where(f =>
                    !f.IsInitOnly && (h != typeof(SaveManager) || f.IsDefined(typeof(SavedAttribute)))))
            .Where(f => !converted.Contains(f.Name)).ToList();
        // Guards the test itself: if the search by reflection found few or no fields, the
        // comparison below would pass without proving anything.
        Assert.True(fields.Count > 220);

        Start();
        // Sample raises this number with each value it makes, so that two numbers or texts which
        // change places in the file are noticed.
        int n = 7;
        var before = new Dictionary<string, string>();
        foreach (var field in fields)
        {
            field.SetValue(null, Sample(field.FieldType, ref n));
            before[field.Name] = Text(field);
        }
        SaveManager.SaveAllDatas();
        Restart();
        SaveManager.LoadValues(false); // as they stand in the file: features have put theirs in order since
        Assert.All(fields, f => Assert.Equal(before[f.Name], Text(f)));
        Assert.Empty(Errors);

        // Values are compared as JSON because collections and records would otherwise be compared
        // by reference. IncludeFields is needed for types that keep their content in fields, which
        // would come out empty without it.
        static string Text(FieldInfo field) =>
            $"{field.Name} {JsonSerializer.Serialize(field.GetValue(null), new JsonSerializerOptions { IncludeFields = true })}";
    }

    /// <summary>
    /// Makes a value that is not the default and is hard to store: quotes and an umlaut in texts,
    /// single ticks in times, numbers near the end of long. Records and collections are filled by
    /// calling this method again for their parts.
    /// </summary>
    static object Sample(Type type, ref int n)
    {
        n++;
        if (type == typeof(bool)) return true;
        if (type == typeof(string)) return $"Jürgen \"{n}\"";
        if (type == typeof(Vector2)) return new Vector2(n, .1f);
        if (type == typeof(DateTime)) return new DateTime(2024, 1, 1, 1, 2, 3, DateTimeKind.Utc).AddTicks(n);
        if (type == typeof(float)) return n + .1f;
        if (type == typeof(double)) return n * 1e30 / 7;
        if (type == typeof(long)) return long.MaxValue - n;
        // The result lies between 1 and 250, so it is not zero and fits even a byte: 8 gives 9,
        // and 255 gives 6.
        if (type.IsPrimitive) return Convert.ChangeType(n % 250 + 1, type);
        if (!type.IsGenericType)
        {
            var record = Activator.CreateInstance(type)!;
            foreach (var part in type.GetProperties()) part.SetValue(record, Sample(part.PropertyType, ref n));
            return record;
        }
        var collection = Activator.CreateInstance(type)!;
        var items = type.GetGenericArguments();
        for (int i = 0; i < 2; i++)
        {
            var parts = new object[items.Length];
            for (int j = 0; j < parts.Length; j++) parts[j] = Sample(items[j], ref n);
            // A list has one type argument and a dictionary two, and their Add methods take just
            // these. The growing number keeps the two keys of a dictionary apart.
            type.GetMethod("Add", items)!.Invoke(collection, parts);
        }
        return collection;
    }

    [Fact]
    public void Old_lists_and_the_old_balance_are_taken_over_once()
    {
        Restart("""
            {
                "IS_SAVED": true, "SAVED_SKINS_ID": [10505,10505,10507], "SAVED_HANDS_SKINS_ID": [1000],
                "SAVED_HANDS_SKINS_ID_DICTIONARY": {"1000":1}, "CURRENCY": 1200, "CURRENCY_LONG": 90000
            }
            """);
        // On the first load the old CURRENCY wins over CURRENCY_LONG. After the next save the new
        // field counts, so 90000 must survive the restart and not fall back to 1200.
        Check(1200);
        SaveManager.CURRENCY_LONG = 90000;
        SaveManager.SaveAllDatas();
        Restart();
        Check(90000);

        static void Check(long balance)
        {
            // An id that stands twice in the old list becomes a count of 2. For the gloves, the
            // one in the list is added to the one in the dictionary, giving 2; a second conversion
            // would give 3.
            Assert.Equal(new() { [10505] = 2, [10507] = 1 }, SaveManager.SAVED_SKINS_ID_DICTIONARY);
            Assert.Equal(new() { [10505] = 2, [10507] = 1 }, SaveManager.ALL_ITEMS_GOT_DICTIONARY);
            Assert.Equal(new() { [1000] = 2 }, SaveManager.SAVED_HANDS_SKINS_ID_DICTIONARY);
            Assert.Empty(SaveManager.SAVED_SKINS_ID);
            Assert.Equal(balance, SaveManager.CURRENCY_LONG);
        }
    }

    [Fact]
    public void A_feature_that_fails_at_the_load_does_not_keep_the_rest_from_it()
    {
        bool heard = false;
        SaveManager.OnBeforeDatabaseLoaded.Add(() => throw new InvalidDataException());
        var asker = Live(new SaveTrouble());
        // The request is made from inside the load event, where IsLoaded is not yet true, and must
        // still be answered.
        SaveManager.OnDatabaseLoaded.Add(() => SaveManager.WhenLoaded(asker, () => heard = true));
        Start();
        SaveManager.SaveAllDatas();
        Assert.Equal((true, "5000"), (heard, Stored("CURRENCY_LONG")));
    }

    [Theory]
    [InlineData(0.5)]
    [InlineData(0)]
    public void A_damaged_file_gives_way_to_the_copy_before_it_and_is_set_aside(double left)
    {
        Start();
        SaveManager.COUPONS = 1;
        SaveManager.SaveAllDatas();
        // Lets the first save have a write of its own. Saves in quick succession are merged, and
        // then there would be no earlier copy holding 1.
        Seconds(1);
        SaveManager.COUPONS = 2;
        SaveManager.SaveAllDatas();
        SafeFile.Finish();
        var text = File.ReadAllText(SaveFile);
        // At 0.5 the file keeps the first half of its text, at 0 it is empty. Both must count as
        // damaged.
        Restart(text[..(int)(text.Length * left)]);
        Assert.Equal(1, SaveManager.COUPONS);
        Assert.Single(Directory.GetFiles(_folder, "*unreadable*"));

        // And the good copy survives the next save.
        SaveManager.COUPONS = 3;
        SaveManager.SaveAllDatas();
        Restart();
        Assert.Equal(3, SaveManager.COUPONS);
    }

    [Fact]
    public void Who_has_to_begin_anew_because_nothing_can_be_read_is_told_so()
    {
        // With both the file and its earlier copy cut, nothing is left to load. Both are set
        // aside, which makes two unreadable files, and the player gets a single message.
        foreach (string file in (string[])[SaveFile, SaveFile + ".previous"]) File.WriteAllText(file, "cut");
        Live(new SaveTrouble());
        Start();
        Assert.Equal((false, 1, 2), (SaveManager.IS_SAVED, Messages, Directory.GetFiles(_folder, "*unreadable*").Length));
    }

    [Fact]
    public void A_damaged_file_that_cannot_be_moved_gives_way_too()
    {
        string name = new('s', 240); // no longer one fits beside it
        var file = new SafeFile(name);
        foreach (byte content in new byte[] { 1, 2 })
        {
            file.Write([content]);
            SafeFile.Finish();
        }
        // The reader refuses content 2, the newest, so Read has to turn to the earlier copy with
        // 1. The name of 240 characters leaves room for ".previous", 249 in all, but little more
        // under the usual limit of 255.
        Assert.Equal([1], file.Read(content => content[0] == 1 ? content : throw new InvalidDataException("damaged")));
    }

    /// <summary>
    /// Counts the toasts that exist at this moment. They go away with time, so a later 0 means that
    /// no new one came.
    /// </summary>
    static int Messages => Canvases.All.Sum(c => c.Children.OfType<Toast>().Count());

    [Fact]
    public void A_full_disk_is_told_once_and_tried_again()
    {
        // A file stands where the folder would have to be made, so each write fails until it is
        // deleted.
        string blocked = Path.Combine(_folder, "blocked");
        File.WriteAllText(blocked, "no folder can stand here");
        UserFolder.Path = Path.Combine(blocked, "player");
        Live(new SaveTrouble());
        Start();
        SaveManager.SaveAllDatas();
        Until(() => Messages == 1);
        Seconds(40);
        Assert.Equal((0, 1), (Messages, Errors.Count));
        File.Delete(blocked);
        // No new save is requested here: the write that failed has to be repeated by itself within
        // this time.
        Seconds(11);
        SafeFile.Finish();
        Assert.True(File.Exists(Path.Combine(blocked, "player", "SaveFile.es3")));
    }

    [Fact]
    public void A_second_game_on_the_same_save_says_so_and_writes_nothing()
    {
        var second = Directory.CreateDirectory(Path.Combine(_folder, "shared")).FullName;
        // Holding this file open without sharing plays the part of the game that is already
        // running.
        using var first = new FileStream(Path.Combine(second, "in-use"), FileMode.Create, FileAccess.Write, FileShare.None);
        UserFolder.Path = second;
        Live(new SaveTrouble());
        Start();
        SceneLoader.OnUILoadingSceneDisabled.Raise();
        Assert.Equal(1, Messages);
        SaveManager.SaveAllDatas();
        SafeFile.Finish();
        // The one file is the lock held above, so no save was written beside it.
        Assert.Single(Directory.GetFiles(second));
    }

    [Fact]
    public void What_is_cached_is_made_anew_for_another_key_or_after_damage()
    {
        int made = 0;
        byte Get(long key)
        {
            var content = new byte[3];
            // The maker runs just when nothing usable is stored for the key. Key 1 gives 1 + 10 *
            // 0 = 1, key 2 gives 2 + 10 * 1 = 12, and after the damage key 2 is made again as 2 +
            // 10 * 2 = 22.
            Cache.Fill("picture", key, content, to => to[2] = (byte)(key + 10 * made++));
            return content[2];
        }
        Assert.Equal([1, 1, 12, 12], [Get(1), Get(1), Get(2), Get(2)]);
        File.WriteAllText(Path.Combine(_folder, "cache", "picture"), "cut");
        Assert.Equal([22, 22], [Get(2), Get(2)]);
    }

    [Fact]
    public void One_bad_value_costs_only_itself()
    {
        Restart("""{ "IS_SAVED": true, "CURRENCY_LONG": "many", "COUPONS": 3, "CLICKER_UPGRADES_BOUGHT": null }""");
        // A text in place of the number falls back to the default of 5000, as there is no earlier
        // copy to ask. The null list becomes an empty one, and the value between them is kept.
        Assert.Equal((5000, 3), (SaveManager.CURRENCY_LONG, SaveManager.COUPONS));
        Assert.Empty(SaveManager.CLICKER_UPGRADES_BOUGHT);
        Assert.True(SaveManager.IsLoaded);
    }

    [Fact]
    public void The_stake_of_a_bet_comes_back_when_the_program_was_torn_away()
    {
        Start();
        var game = new StonksInitializer().Game;
        game.Stakes[0].PlusOneStepBet();
        Assert.True(game.StartStonks());
        Assert.True(SaveManager.CURRENCY_LONG < 5000);
        SaveManager.SaveAllDatas();
        Restart();
        Assert.Equal(5000, SaveManager.CURRENCY_LONG);
        // The second restart shows that the stake is paid back once and not with each start.
        SaveManager.SaveAllDatas();
        Restart();
        Assert.Equal(5000, SaveManager.CURRENCY_LONG);
    }

    [Fact]
    public void A_bad_value_comes_from_the_copy_before_it()
    {
        Start();
        for (int likes = 7; likes <= 8; likes++)
        {
            (SaveMultiplayerValues.LIKES, SaveManager.SAVED_SKINS_ID_DICTIONARY[10505]) = (likes, 40);
            SaveManager.SaveAllDatas();
            Seconds(1);
        }
        SafeFile.Finish();
        // Spoils one dictionary key in the newest file. That value comes from the earlier copy,
        // while the likes stay at 8; had the whole copy been taken, they would be 7.
        Restart(File.ReadAllText(SaveFile).Replace("\"10505\"", "\"1050u\""));
        Assert.Equal((8, 40), (SaveMultiplayerValues.LIKES, SaveManager.SAVED_SKINS_ID_DICTIONARY[10505]));
    }

    [Fact]
    public void Requests_in_a_burst_cost_one_write_now_and_one_soon()
    {
        Start();
        Seconds(1);
        SaveManager.STAGES_COMPLETED = 1;
        SaveManager.SaveAllDatas();
        SaveManager.STAGES_COMPLETED = 2;
        SaveManager.SaveAllDatas();
        SaveManager.SaveAllDatas();
        // The first request writes at once, with 1. The two that follow wait and share one later
        // write, which holds the last value.
        Assert.Equal("1", Stored("STAGES_COMPLETED"));
        Seconds(.5f);
        Assert.Equal("2", Stored("STAGES_COMPLETED"));
        // If a further write were still waiting, it would bring the deleted file back.
        File.Delete(SaveFile);
        Seconds(2);
        SafeFile.Finish();
        Assert.False(File.Exists(SaveFile));
    }

    [Fact]
    public void What_happens_in_one_frame_reaches_the_disk_together()
    {
        Start();
        Live(new SaveDataController());
        Seconds(1);
        CaseInventory.AddCaseToInventory(1, 1); // asks for a write
        SaveRewardsValues.CLAIMED_DAILY_REWARDS.Add(5); // and only now it is noted that this present was taken
        Frames(1);
        Assert.Equal("[5]", string.Concat(Stored("CLAIMED_DAILY_REWARDS").Where(c => !char.IsWhiteSpace(c))));
    }

    /// <summary>
    /// Gives the value as it stands on the disk, in raw JSON, so a text would keep its quotes.
    /// Throws if the file or the key is missing.
    /// </summary>
    string Stored(string key)
    {
        SafeFile.Finish();
        return JsonDocument.Parse(File.ReadAllText(SaveFile)).RootElement.GetProperty(key).GetRawText();
    }

    [Fact]
    public void Each_scene_hears_of_the_load_and_what_it_asks_to_save_inside_is_refused()
    {
        Start();
        for (int scene = 0; scene < 2; scene++)
        {
            int heard = 0;
            var manager = new SaveManager();
            Scenes.Open(new Scene("next") { Components = { manager } });
            // The handler is added after the scene opens but before its first frame, in time for
            // the load. The list is emptied afterwards, so each scene has to add its own.
            SaveManager.OnDatabaseLoaded.Add(() => { heard++; SaveManager.COUPONS = 9; SaveManager.SaveAllDatas(); });
            Frames(2);
            Assert.Equal((1, 0, true), (heard, SaveManager.OnDatabaseLoaded.Count, SaveManager.IsLoaded));
            Assert.False(File.Exists(SaveFile));
        }
    }

    [Fact]
    public void Quitting_saves_everything_even_from_a_scene_without_a_save_manager()
    {
        Start();
        Scenes.Open(new Scene("Exit Scene"));
        SaveManager.COUPONS = 12;
        SaveManager.SaveAllDatas();
        Application.Quit();
        // Read without SafeFile.Finish on purpose: quitting has to complete the write itself.
        Assert.Equal("12", JsonDocument.Parse(File.ReadAllBytes(SaveFile)).RootElement.GetProperty("COUPONS").GetRawText());
    }

    [Fact]
    public void The_cloud_gets_its_copy_without_device_values_and_the_disk_never_does()
    {
        Start();
        SaveManager.COLLECTED_PROMOTIONAL_CODES.Add("CODE");
        var copies = new List<bool>();
        SaveDataController.OnSaveToCloud.Add(() => copies.Add(Encoding.UTF8.GetString(SaveManager.GetCachedFile()).Contains("\"CODE\"")));
        SaveManager.NeedToSaveToCloud = true;
        SaveManager.SaveAllDatas();
        // One cloud save raises the event twice. At the first the cached file lacks the code, at
        // the second it is back in it.
        Assert.Equal([false, true], copies);
        Assert.False(SaveManager.NeedToSaveToCloud);
        Assert.Contains("CODE", Stored("COLLECTED_PROMOTIONAL_CODES"));
        // A second write to disk would have left an earlier copy, so its absence shows that the
        // version for the cloud did not go there.
        Assert.False(File.Exists(SaveFile + ".previous"));
    }

    [Fact]
    public void A_cloud_copy_takes_the_place_of_the_progress_and_what_was_there_is_kept()
    {
        Start();
        var cloud = Live(new GPSSaveManager());
        (SaveManager.COUPONS, SaveManager.COUNT_CLOUD_SAVES) = (5, 2);
        var id = SaveManager.USER_PROMO_ID2;
        int menus = 0;
        GameEventsManager.OnBackMenu.Add(() => menus++);
        cloud.CloudSaveData = Encoding.UTF8.GetBytes(
            """{ "IS_SAVED": true, "COUPONS": 70, "CREATED_PROMO_CODES": { "a": "b" }, "_ANIMATED_SHADERS_SPEED": { "4": 0.5 } }""");
        Assert.True(cloud.LoadSaveToGame());

        // The number of cloud saves goes on from the 2 of this device and is not taken from the
        // copy.
        Assert.Equal((70, 3, 5000, 1), (SaveManager.COUPONS, SaveManager.COUNT_CLOUD_SAVES, SaveManager.CURRENCY_LONG, menus));
        // The one entry in the old collection of codes becomes a count of 1, and the collection is
        // emptied.
        Assert.Equal((1, 0, 0.5f), (SaveManager.CREATED_PROMO, SaveManager.CREATED_PROMO_CODES.Count, SaveSettingsValues._ANIMATED_SHADERS_SPEED[4]));
        Assert.Matches("^[1-9][0-9]{6}$", SaveManager.USER_PROMO_ID2);
        Assert.NotEqual(id, SaveManager.USER_PROMO_ID2);
        SafeFile.Finish();
        // The test never saved the 5 itself, so the restore has to write the running state before
        // replacing it.
        Assert.Contains("\"COUPONS\": 5", File.ReadAllText(Directory.GetFiles(_folder, "*before cloud restore*").Single()));
    }

    [Theory]
    [InlineData("%PDF")]
    [InlineData("{}")]
    [InlineData("""{ "IS_SAVED": true, "COUP""")]
    public void A_garbage_cloud_copy_changes_nothing(string copy)
    {
        Start();
        SaveManager.COUPONS = 5;
        var cloud = Live(new GPSSaveManager { CloudSaveData = Encoding.UTF8.GetBytes(copy) });
        // Being valid JSON is not enough: "{}" is refused like the text that is no JSON and the
        // one that is cut off.
        Assert.False(cloud.LoadSaveToGame());
        Assert.Equal((5, 0, false), (SaveManager.COUPONS, SaveManager.COUNT_CLOUD_SAVES, SaveManager.NeedToSaveToCloud));
        Assert.StartsWith("The cloud copy can't be read", Assert.Single(Errors));
    }
}
