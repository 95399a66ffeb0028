namespace Brelvo.Game.App.Settings;

/// <summary>What a computer of this strength is offered, and begins with.</summary>
public sealed record DevicePower(
    int Memory, int GraphicsMemory,
    int UiQualities, int UiQualityBeyond, int AsteroidSteps, int AsteroidsBeyond, bool ChoosesGraphics, float PictureScale,
    int UiQuality, int Asteroids, float DrawingDistance, float MenuDrawingDistance)
{
    static bool _menuHasChosen;

    /// <summary>From the weakest to the strongest.</summary>
    public static DevicePower[] All => field ??= DataFile.Read<DevicePower[]>("settings/devices.jsonc");

    /// <summary>0 low, 1 middle, 2 high.</summary>
    public static int Tier => Array.FindLastIndex(All, t => Computer.Memory >= t.Memory && Computer.GraphicsMemory >= t.GraphicsMemory);
    public static DevicePower Current => All[Tier];

    /// <summary>Until the menu first opens, a new player plays with these.</summary>
    public void ChooseForStart()
    {
        SaveSettingsValues.UI_QUALITY = UiQuality;
        SaveSettingsValues.GRAPHICS_TYPE = 0;
        SaveSettingsValues.NUMBER_OF_ASTEROIDS = Asteroids;
        SaveSettingsValues.DRAWING_DISTANCE = DrawingDistance;
    }

    /// <summary>When the settings screen begins: stored values that this computer isn't offered fall back.</summary>
    public void ChooseForMenu()
    {
        // A distance that he has chosen in his first level stays.
        if (!SaveManager.IS_SAVED && !_menuHasChosen && SaveSettingsValues.DRAWING_DISTANCE == DrawingDistance)
            SaveSettingsValues.DRAWING_DISTANCE = MenuDrawingDistance;
        _menuHasChosen = true;
        if (!ChoosesGraphics) SaveSettingsValues.GRAPHICS_TYPE = 0;
        if ((uint)SaveSettingsValues.UI_QUALITY >= UiQualities) SaveSettingsValues.UI_QUALITY = UiQualityBeyond;
        if ((uint)SaveSettingsValues.NUMBER_OF_ASTEROIDS >= AsteroidSteps) SaveSettingsValues.NUMBER_OF_ASTEROIDS = AsteroidsBeyond;
    }
}
