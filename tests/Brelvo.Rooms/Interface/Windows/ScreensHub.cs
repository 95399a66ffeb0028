using Brelvo.Game.Hub.Windows;
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Menu.Pages;
using Brelvo.Game.Menu.Windows;
using Brelvo.Game.World;

namespace Brelvo.Rooms.Interface.Windows;

sealed partial class Screens
{
    void BuildHub()
    {
        var (skies, music, colours, stashes, seasons) = (new StyleSection("hub.skies", "hub.skies_text"), new StyleSection("hub.music", "hub.music_text"), new StyleSection("hub.colours", "hub.colours_text"),
            new StyleSection("hub.stashes", "hub.stashes_text"), new StyleSection("hub.seasons", "hub.seasons_text"));
        var page = new SectionsPage("Hub", "menu.hub", skies, music, colours, stashes, seasons);
        pages.Children.Add(page);
        All["hub-skies"] = () => { Turn(page, 0); Fill(skies, [("Long Evening", "Долгий вечер", 0x3A2E52, 0xE8A084), ("A Dawn", "Рассвет", 0x2D4C7A, 0xF2C9A2), ("Northern Curtains", "Северные занавеси", 0x0E2A3C, 0x3FE3A0), ("High Noon", "Полдень", 0x3F7CC4, 0xBFE3F7), ("Ember Night", "Ночь углей", 0x1A1018, 0xC4502E), ("Deep Water", "Глубина", 0x06202E, 0x2A7FA0)], ""); };
        All["hub-music"] = () => { Turn(page, 1); Fill(music, [("Cloud Harbour", "Гавань облаков", 0x243656, 0x4E78B0), ("Step Light", "Лёгкий шаг", 0x2C4A3A, 0x5FB98A), ("Cold Sun", "Холодное солнце", 0x3C3A5C, 0x9585FF), ("Slow Tide", "Медленный прилив", 0x1E4450, 0x3FB3C8), ("Last Bell", "Последний колокол", 0x4A2C3A, 0xC57C9C)], "music"); };
        All["hub-colours"] = () => { Turn(page, 2); Fill(colours, [.. new[] { LevelColors.LightBlue, LevelColors.Orange, LevelColors.Violet, LevelColors.Green, LevelColors.Pink, LevelColors.Turquoise, LevelColors.Red, LevelColors.White }.Select((c, i) =>
            (new[] { "Harbour Blue", "Ember", "Last Ink", "Moss", "Shell", "Shallows", "Signal", "Chalk" }[i], new[] { "Синь гавани", "Угли", "Последние чернила", "Мох", "Ракушка", "Мелководье", "Сигнал", "Мел" }[i], Hex(StagePalette.Of(c).Accent, .45f), Hex(StagePalette.Of(c).Accent, 1)))], "hub"); };
        Fill(stashes, [("Under the Quay", "Под набережной", 0x20303C, 0x4E6E80), ("Behind the Bells", "За колоколами", 0x33283C, 0x7E6290)], "secret");
        Fill(seasons, [("No Season", "Без сезона", 0x26323E, 0x50687C), ("Winter", "Зима", 0x3A5C84, 0xDCEBFA)], "freeze");
        WhenOpened(page, () => { All["hub-music"](); All["hub-colours"](); All["hub-skies"](); });
        All["news"] = () => Show(new WhatsNewWindowView());
        All["rating"] = () => Show(new ReviewWindowView { CurrentStars = 4 });
        All["exit"] = () => { pages.Open(HomePage.Panel); Show(new ExitWindowView()); };
        All["cloud-save"] = () =>
        {
            SaveManager.CloudSaveData = System.Text.Encoding.UTF8.GetBytes("""{ "IS_SAVED": true, "TIME_LEFT": 52328, "CURRENCY_LONG": 310200, "COMPLETED_LEVELS": [1, 2, 3, 4, 5, 6, 7], "SAVED_SKINS_ID_DICTIONARY": { "10414": 164 } }""");
            var window = new FoundCloudSaveWindow();
            Show(window);
            window.Activate();
        };
        All["cloud-copy"] = () => Show(new CloudSaveWindow());
    }

    static int Hex(Color color, float strength) => (int)(color.R * strength) << 16 | (int)(color.G * strength) << 8 | (int)(color.B * strength);

    static void Fill(StyleSection section, (string En, string Ru, int Top, int Below)[] styles, string icon)
    {
        static Color Of(int hex) => new((byte)(hex >> 16), (byte)(hex >> 8), (byte)hex);
        section.Show(styles.Select((s, i) => new HubStyle(Ru ? s.Ru : s.En, icon, Of(s.Top), Of(s.Below), i == 0 ? StyleState.Used : i < 3 ? StyleState.Owned : i == 3 ? StyleState.ForSale : StyleState.NotOpened, $"{14 + i * 3}", 25000)), 128460, 14, 38,
            [new FactLine("hub.farm", "38,200") { Icon = "coin" }, new FactLine("hub.generator", "00:24:10") { Icon = "clock" }, new FactLine("progress.quests", "2 / 5") { Icon = "quest" }]);
    }
}
