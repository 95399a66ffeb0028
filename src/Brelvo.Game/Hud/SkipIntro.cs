namespace Brelvo.Game.Hud;

/// <summary>Shows a button while the camera flies over the stage, to begin at once.</summary>
public sealed class SkipIntro : Component
{
    public required Button _buttonSkip { get; init; }

    protected override void OnEnable()
    {
        _buttonSkip.OnClick = Skip;
        HideButton();
        Listen(GameEventsManager.OnStartIntro, ShowButton);
        Listen(GameEventsManager.OnCompleteIntro, HideButton);
    }

    public void ShowButton() => _buttonSkip.SetActive(true);
    public void HideButton() => _buttonSkip.SetActive(false);

    public void Skip()
    {
        GameEventsManager.SkipIntro();
        SoundPlayer.Instance?.PlayInterfaceClick4();
    }
}
