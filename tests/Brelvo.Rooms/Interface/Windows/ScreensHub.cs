using Brelvo.Game.Hub;
using Brelvo.Game.Menu.Pages;
using Brelvo.Game.Menu.Windows;
using Brelvo.Game.Services;
using Brelvo.Game.Services.Updates;

namespace Brelvo.Rooms.Interface.Windows;

sealed partial class Screens
{
    void BuildHub()
    {
        SavePolygonValues.BOUGHT_UPGRADES_ID = [.. UpgradeInfo.All.Where(u => u.Number is < 33 or > 39 and < 60).Select(u => u.Id)];
        var page = pages.Children.OfType<SectionsPage>().First(p => p.Name == "Hub");
        string[] names = ["skies", "music", "colours", "stashes", "seasons"];
        for (int i = 0; i < names.Length; i++) { int number = i; All[$"hub-{names[i]}"] = () => Turn(page, number); }
        All["news"] = () => Show(new WhatsNewWindowView());
        All["rating"] = () => Show(new ReviewWindowView { CurrentStars = 4 });
        All["share"] = () => Show(new ShareSheet { Text = LocalizationManager.GetLocalization("share.text") });
        All["update"] = () => { DebugParameters.Build = DebugParameters.Build with { NewerVersion = "1.2" }; Show(new InAppUpdateView()); };
        All["exit"] = () => { pages.Open(HomePage.Panel); Show(new ExitWindowView()); };
        All["cloud-save"] = () =>
        {
            SaveManager.CloudSaveData = System.Text.Encoding.UTF8.GetBytes(
                """
                {
                    "IS_SAVED": true, "USERNAME": "Mara", "TIME_LEFT": 52328, "CURRENCY_LONG": 310200, "COMPLETED_LEVELS": [1, 2, 3, 4, 5, 6, 7],
                    "SAVED_SKINS_ID_DICTIONARY": { "10414": 164 }
                }
                """);
            var window = new FoundCloudSaveWindow();
            Show(window);
            window.Activate();
        };
        All["cloud-copy"] = () => Show(new CloudSaveWindow());
    }
}
