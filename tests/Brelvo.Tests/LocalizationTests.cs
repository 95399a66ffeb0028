/*
 * Checks the texts of the game in English and Russian: that labels and numbers follow the
 * language, that both tables match, that texts fit their places, and that keys and their uses
 * agree. Some tests make a LocalizationManager live, switch its language and read labels; others
 * compare the two tables directly or search the source and data files for keys. Failures are
 * gathered into lists and held against an empty one, so a single run names every offender that a
 * check finds.
 */
using System.Text.RegularExpressions;
using Brelvo.Game.Cases;
using Brelvo.Game.Hub;
using Brelvo.Game.Hub.Managers;
using Brelvo.Game.Hub.Quests;
using Brelvo.Game.Hud.Results;
using Brelvo.Game.Hud.Tutorials;
using Brelvo.Game.Items;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Level.Goals;
using Brelvo.Game.Menu.Loading;
using Brelvo.Game.Menu.Selection;
using Brelvo.Game.MiniGames.Clicker;
using Brelvo.Game.MiniGames.Deposits;
using Brelvo.Game.Rewards;
using Brelvo.Game.Rewards.Statistics;
using Brelvo.Game.Services;

namespace Brelvo.Tests;

public partial class LocalizationTests : Fresh
{
    [Fact]
    public void Labels_follow_the_language_also_those_that_came_before_it()
    {
        // Both labels exist before there is a localization, so they must be filled in when it
        // arrives. The second has a word as its value, which has to be translated along with the
        // sentence around it.
        Label label = new("min_short"), withAnother = new("cloud.written", new Worded("min_short"));
        Scenes.Current.Add(new Canvas { Children = { label, withAnother } });
        Live(new LocalizationManager());
        Assert.Equal(("m ", "Written m "), (label.Text, withAnother.Text));
        LocalizationManager.SetLanguage(LocalizationManager.Russian);
        Assert.Equal(("м ", "Записана м "), (label.Text, withAnother.Text));
    }

    [Fact]
    public void Numbers_follow_the_language_and_names_in_the_save_do_not()
    {
        Live(new LocalizationManager());
        var amount = new Amount(CurrencyType.SurfCoin, 25000);
        Scenes.Current.Add(new Canvas { Children = { amount } });
        string Shown() => $"{amount.Children.OfType<Label>().First().Text}|{6.73:0.##} %|{AbbrevationUtility.AbbreviateAccurateNumber(1234567, "F2")}";
        Assert.Equal("25,000|6.73 %|1.23 M", Shown());
        LocalizationManager.SetLanguage(LocalizationManager.Russian);
        // Hiding and showing the amount makes it write its number anew in the current language.
        amount.SetActive(false); // the settings lie over the page
        amount.SetActive(true);
        Assert.Equal("25\u202f000|6,73 %|1,23 M", Shown());
        // Russian is still set here, yet the id keeps its point. With "album_12,5" a reward saved
        // under one language would not be found under the other.
        Assert.Equal("album_12.5", new Game.Rewards.GiftStep(12.5f, Coins: 1).Completion("album").RewardId);
    }

    [Fact]
    public void A_gap_in_one_language_shows_and_is_not_filled_from_the_other()
    {
        Live(new LocalizationManager());
        LocalizationData.Instance.EnLocalizedStrings["only english"] = "x";
        LocalizationData.Instance.RuLocalizedStrings["only russian"] = "x";
        LocalizationManager.SetLanguage(LocalizationManager.Russian);
        Assert.Equal("-", LocalizationManager.GetLocalization("only english"));
        // Existence is judged by the English table, even while Russian is the language in use.
        Assert.True(LocalizationManager.Exists("only english"));
        Assert.False(LocalizationManager.Exists("only russian"));
        // No table belongs to the number 7, and even a key with an English text gives the dash
        // then.
        LocalizationManager.SetLanguage(7);
        Assert.Equal("-", LocalizationManager.GetLocalization("only english"));
    }

    [Fact]
    public void Both_tables_hold_the_same_keys_with_the_same_places_for_values()
    {
        var (english, russian) = (LocalizationData.Instance.EnLocalizedStrings, LocalizationData.Instance.RuLocalizedStrings);
        Assert.Equal([], english.Keys.Except(russian.Keys).Select(k => $"{k}: no Russian text"));
        Assert.Equal([], russian.Keys.Except(english.Keys).Select(k => $"{k}: no English text"));
        // Reduces a text to its distinct placeholders in sorted order, so word order and
        // repetition may differ between the languages: "{1} of {0}" and "{0}: {1}" both give "{0}
        // {1}".
        static string Places(string text) => string.Join(" ", Place().Matches(text).Select(m => m.Value).Distinct().Order());
        // Looks each English key up in the Russian table, which would throw on a gap; the two
        // checks before it rule that out.
        Assert.Equal([], english.Keys.Where(k => Places(english[k]) != Places(russian[k])));
    }

    /// <summary>Every piece of interface that can be built by itself, and every scene's, with all that it may show at once.</summary>
    [Theory]
    [InlineData(LocalizationManager.English)]
    [InlineData(LocalizationManager.Russian)]
    public void Every_text_fits_where_it_stands(int language)
    {
        Live(new LocalizationManager());
        LocalizationManager.SetLanguage(language);
        // Takes the widgets with a public constructor without parameters. They are built only as
        // TooLong goes through them, which is after the language has been set.
        var pieces = typeof(LocalizationManager).Assembly.GetTypes()
            .Where(t => t.IsAssignableTo(typeof(Widget)) && !t.IsAbstract && t.GetConstructor(Type.EmptyTypes) != null)
            .Select(t => (SceneObject)Activator.CreateInstance(t)!);
        var scenes = AssetCatalogue.All.Scenes.Values.Select(build => build(default).GetAwaiter().GetResult());
        Assert.Equal([], pieces.Concat(scenes).SelectMany(TooLong));
        Nothing(Errors.Where(error => !error.EndsWith(": "))); // a cell that shows nothing yet has an empty key
    }

    /// <summary>
    /// Switches everything on, lays it out and returns the labels that are cut or want more room
    /// than they have. One unit is allowed for rounding: with a width of 100 and margins of 10, a
    /// text wanting 111 passes and one wanting 112 is reported.
    /// </summary>
    static IEnumerable<string> TooLong(SceneObject root)
    {
        var all = Below(root).OfType<Widget>().ToList();
        foreach (var widget in all) widget.SetActive(true);
        // Widgets without a widget above them are laid out, in a canvas made for them if they
        // aren't one. The list is fixed beforehand because giving a widget a new parent changes
        // what the filter looks at.
        foreach (var top in all.Where(w => w.Parent is not Widget).ToList())
            (top as Canvas ?? new Canvas { Children = { top } }).LayOut();
        // A cell too small for its name has hidden it again.
        return all.OfType<Label>().Where(l =>
            l.Key != null && l.ActiveSelf
                && (l.IsCut || l.Wanted.X > l.Size.X + l.Margin.Across + 1 || l.Wanted.Y > l.Size.Y + l.Margin.Down + 1))
            .Select(l => $"{root}: {l.Key} \"{l.Text}\" wants {l.Wanted}, has {l.Size}");
    }

    /// <summary>A key is used when the sources or the data name it, whole or put together like $"rarity_{name}".</summary>
    [Fact]
    public void Every_text_is_used_and_every_text_asked_for_exists()
    {
        var root = Path.GetDirectoryName(DataFile.Folder)!;
        var texts = Path.Combine(DataFile.Folder, "texts");
        var code = Directory.GetFiles(Path.Combine(root, "src"), "*.cs", SearchOption.AllDirectories).Select(File.ReadAllText).ToList();
        // The text tables are left out, or each key would count as used just by being defined.
        var data = Directory.GetFiles(DataFile.Folder, "*.jsonc", SearchOption.AllDirectories).Where(f => !f.StartsWith(texts)).Select(File.ReadAllText).ToList();

        var named = code.Concat(data).SelectMany(text => Literal().Matches(text)).Select(m => m.Groups[1].Value).ToHashSet();
        // Turns composed strings into patterns: $"rarity_{name}" becomes "rarity_", a zero
        // character and then ^rarity_.+$. Strings with two fixed characters or fewer are dropped,
        // as $"{a}.{b}" would match nearly any key and hide unused ones.
        var composed = code.SelectMany(text => Composed().Matches(text)).Select(m => Place().Replace(m.Groups[1].Value, "\0"))
            .Where(text => text.Replace("\0", "").Length > 2)
            .Select(text => new Regex($"^{Regex.Escape(text).Replace("\0", ".+")}$")).ToList();
        var keys = LocalizationData.Instance.EnLocalizedStrings.Keys;
        Assert.Equal([], keys.Where(key => !named.Contains(key) && !composed.Any(c => c.IsMatch(key))).Select(k => $"{k}: used nowhere"));

        // The part before the first dot tells keys from other dotted strings: "lobby.invite" is
        // checked because the table has keys under "lobby", while a file name normally isn't.
        var features = keys.Select(key => key.Split('.')[0]).ToHashSet();
        var asked = code.Concat(data).SelectMany(text => Asked().Matches(text)).Where(m => features.Contains(m.Groups[1].Value)).Select(m => m.Value.Trim('"')).Distinct();
        Assert.Equal([], asked.Except(keys).Where(k => !MenuGrowth.IsNew(k)).Select(k => $"{k}: in no table")); // parts of the menu are named alike
    }

    /// <summary>Their keys are put together from designers' own words, so no source names them whole.</summary>
    [Fact]
    public void Whatever_designers_list_is_named_and_explained()
    {
        List<string> missing = [];
        // Missing keys are found through the log, so logging and the handler must be in place
        // before the first text is read.
        DebugParameters.Build = DebugParameters.Build with { DebugLog = true };
        Log.Written += (_, text) => { if (text.StartsWith("key doesn't exist")) missing.Add(text); };
        Live(new LocalizationManager());

        // Reading the properties is the test: each one looks up its key, and the values themselves
        // are thrown away.
        foreach (var upgrade in UpgradeInfo.All) _ = (upgrade.Name, upgrade.Does, upgrade.Place, upgrade.Text);
        foreach (var quest in QuestPlan.All.Quests)
            _ = (quest.Title, quest.Steps.Select((step, i) => step.IsMessage ? quest.PagesOf(i) : [quest.TextOf(i)]).ToList());
        // The list forces the names to be read; without it the query would never run and nothing
        // would be looked up.
        _ = CasesData.AllCases.Select(c => c.Name).Concat(PlatformPatterns.GetAllInfos().Select(p => p.ItemName)).ToList();
        var clicker = ClickerData.All.Upgrades.Select(UpgradeViews.Of).Concat(ClickerData.All.AscentUpgrades.Select(UpgradeViews.Of)).Select(u => u.Name);
        var hints = TutorialHint.All.Select(hint => hint.Title);
        var settings = new SettingsPage().Setup._settings.Select(s => s.About());
        var figures = StatisticBlocks.Data.Window.Select(figure => (figure.Text, figure.Result).Text);
        var products = Purchaser.Products.Select(product => $"shop.{product.Id}");
        IEnumerable<string> kinds =
        [
            .. Enum.GetNames<Season>().Select(season => $"hub.season.{season}"), .. Enum.GetNames<LightValue>().Select(value => $"light.{value}"),
            .. DepositsData.All.Slots.Select(deposit => $"deposits.{deposit.Id}"),
            .. UpgradeInfo.All.Where(u => u.Needs.Count > 0).Select(u => $"hub.needs.{u.ConditionToOpen}"),
            .. CasesData.AllCases.Where(c => c.Condition != CaseInfo.ConditionsToBuy.None).Select(c => $"cases.needs_{c.Condition}"),
        ];
        // OfType drops entries that are null, so a thing without such a text isn't reported as
        // missing.
        foreach (var key in clicker.Concat(hints).Concat(settings).Concat(figures).Concat(products).Concat(kinds).OfType<string>())
            _ = LocalizationManager.GetLocalization(key);

        var guides = TutorialHint.All.Select(hint => new TutorialHintGuide(hint));
        // One item for each month, so that twelve different dates are put into words.
        var months = Enumerable.Range(1, 12).Select(month => new RankItem(0, 1, false, new(2020, month, 1)));
        var goals = from level in LevelCatalogue.All.Levels from goal in level.MenuLevelReward?.Rewards ?? [] select Goal(goal, level);
        // Builds the widgets, which the queries above have only described, and reads their labels
        // for the sake of the lookup.
        foreach (var label in guides.Concat<Widget>(months).Concat(goals).SelectMany(Below).OfType<Label>()) _ = label.Text;
        foreach (var level in LevelCatalogue.All.Levels) new LoadingCover().Announce(level);
        Nothing(missing.Distinct());
    }

    static Widget Goal(MenuLevelRewardInformation.RewardValue goal, LevelInformation level)
    {
        var cell = new MenuLevelRewardView();
        cell.UpdateRewardView(goal, level);
        // The hint is a key that the cell doesn't show as a label, so it is added as one and read
        // together with the others.
        cell.Add(new Label(cell.Hint!));
        return cell;
    }

    [GeneratedRegex(@"\{[^{}]*\}")] private static partial Regex Place();
    /// <summary>
    /// Matches a string within one line and steps over escaped characters, so an escaped quote
    /// doesn't end it. The first group is the text without its quotes.
    /// </summary>
    [GeneratedRegex(@"""((?:[^""\\\n]|\\.)*)""")] private static partial Regex Literal();
    [GeneratedRegex(@"\$""((?:[^""\\\n]|\\.)*)""")] private static partial Regex Composed();
    /// <summary>
    /// Wants a whole string in small letters with at least one dot; the first group is the part
    /// before the first dot, which is compared with the known features.
    /// </summary>
    [GeneratedRegex(@"""([a-z_]+)(?:\.[a-z_0-9]+)+""")] private static partial Regex Asked();
}
