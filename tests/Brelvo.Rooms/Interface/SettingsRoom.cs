/*
 * Shows the settings page over a backdrop. Build adds the text and settings managers first and
 * Opening last. Opening creates the page in its OnStart, applies the choice and then sets the
 * focus.
 */
using Brelvo.Game.Menu.Loading;
using Brelvo.Game.World;

namespace Brelvo.Rooms.Interface;

public sealed class SettingsRoom : Room
{
    public override string About =>
        "the settings page; settings:0 to settings:6 show a section, settings:ru the Russian texts, settings:layout the layout editor";

    public override void Build(Scene scene)
    {
        scene.Add(new SceneObject("Texts") { Components = { new LocalizationManager() } });
        scene.Add(new SceneObject("Settings") { Components = { new SettingsController() } });
        scene.Add(CoverWorld.Build(null, LevelColors.LightBlue));
        scene.Add(new SceneObject("Page") { Components = { new Opening(Choice) } });
    }

    // The texts have to be there first.
    sealed class Opening(string choice) : Component
    {
        protected override void OnStart()
        {
            var page = new SettingsPage();
            Object.Add(new Canvas { Children = { page } });
            // Set before UpdateSettings, so that call already works with the chosen language. The
            // choice is compared as a whole here, so "ru" can't be combined with a section.
            if (choice == "ru") SaveSettingsValues.CURRENT_LANGUAGE_ID = LocalizationManager.Russian;
            page.Setup.UpdateSettings();
            if (int.TryParse(choice, out int section)) page.Choose(section);
            if (choice == "layout") page.Find<SettingsSetup>()!._customizationControlSettings!.Open();
            // Focuses the first row that holds a slider and stops there; without one the focus
            // stays as it is.
            foreach (var control in Canvases.Controls(page)) if (control is OptionRow { Option: Slider }) { Focus.Set(control); break; }
        }
    }
}
