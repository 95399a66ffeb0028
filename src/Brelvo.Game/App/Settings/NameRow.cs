/*
 * Shows the stored player name in a text field and saves all data with every change that the field
 * reports.
 */
namespace Brelvo.Game.App.Settings;

/// <summary>What others call the player.</summary>
sealed class NameRow : Row
{
    const int MostCharacters = 16, FieldWidth = 306;

    public NameRow()
    {
        (MinHeight, Padding) = (Theme.Size.Row, new(Theme.Space.X3, 0));
        var name = new TextField("settings.name_empty") { Width = FieldWidth, MostCharacters = MostCharacters, OnChange = Keep };
        Children.Add([new Label("settings.name") { Grow = 1 }, name]);
        // Read while the row is active, not when it is built, so a name loaded later still
        // appears.
        Add(new WhileActive(_ => name.Text = SaveSettingsValues.USERNAME));
    }

    static void Keep(string name)
    {
        SaveSettingsValues.USERNAME = name;
        SaveManager.SaveAllDatas();
    }
}
