using Brelvo.Game.Rewards;

namespace Brelvo.Game.Hud.Tutorials;

/// <summary>A page of help in a window over the menu. It opens by itself until it has been read.</summary>
public sealed class TutorialHintWindow(string id) : Component
{
    readonly TutorialHint _hint = TutorialHint.All.First(h => h.Id == id);
    MenuWindow? _windowObject;

    protected override void OnEnable() => SaveManager.WhenLoaded(this, Initialize);

    void Initialize() { if (!_hint.IsRead) MenuWindowsLoader.Offer(OpenWindow); }

    public void OpenWindow()
    {
        _windowObject ??= (MenuWindow)Object.Add(Build());
        _windowObject.Activate();
    }

    public void CloseWindow() => _windowObject?.Disable();

    // Who has read it need not reach for the reward first.
    void Understand()
    {
        MenuRewardsController.TakeReward(_hint.Reward, false);
        CloseWindow();
    }

    MenuWindow Build() => new(_hint.Title)
    {
        OnBack = Understand, Content = { new TutorialHintGuide(_hint) },
        Footer = { new Spacer(), new Button("tutorial.understood") { Kind = ButtonKind.Primary, OnClick = Understand } },
    };
}
