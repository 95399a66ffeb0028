namespace Brelvo.Game.Menu;

/// <summary>Explains a part of the menu when the player first comes there. Nothing is explained twice, and never two things at once.</summary>
public sealed class MenuTutorial : Component
{
    /// <param name="Place">A page or a section, by its name.</param>
    /// <param name="Text">Its title and its explanation stand under this key.</param>
    sealed record Lesson(string Place, string Text, Func<bool> IsKnown, Action Learn);

    static readonly Lesson[] Lessons =
    [
        new(
            "Hub", "menu.about_hub",
            () => SaveManager.TUTORIALS_COMPLETED.Contains("about the hub"),
            () => SaveManager.TUTORIALS_COMPLETED.Add("about the hub")),
        new(
            "Equipment swipe menu", "menu.about_equipment",
            () => SaveManager.INVENTORY_TUTORIAL_IS_COMPLETED,
            () => SaveManager.INVENTORY_TUTORIAL_IS_COMPLETED = true),
        new("Shop swipe menu", "menu.about_cases", () => SaveManager.TUTORIALS_COMPLETED.Contains("cases"), () => SaveManager.TUTORIALS_COMPLETED.Add("cases")),
        new("rewards.shop", "menu.about_shop", () => SaveManager.SHOP_TUTORIAL_IS_COMPLETED, () => SaveManager.SHOP_TUTORIAL_IS_COMPLETED = true),
    ];

    SimpleWindowGameObject? _window;

    protected override void OnEnable()
    {
        Listen(WindowManager.OnOpenPanel, FirstTimeCheck);
        Listen(SwipeMenu.OnSwipe, section => { if (section.sectionCanvasGroup is { IsActive: true }) FirstTimeCheck(section.name); });
    }

    void FirstTimeCheck(string place)
    {
        if (Array.Find(Lessons, l => l.Place == place) is not { } lesson || lesson.IsKnown() || _window is { IsDestroyed: false }) return;
        lesson.Learn();
        _window = new(lesson.Text)
        {
            Button1 = "menu.understood",
            Content = { new Label($"{lesson.Text}_text") { Style = Theme.Type.Lead, Tone = Theme.Text.Secondary } },
        };
        _window.OnClickButton1.Add(_window.InvokeButtonBack);
        _window.OnClosed = _window.Destroy;
        MenuWindowsLoader.Instance!._menuCanvas.Add(_window);
        _window.Activate();
    }
}
