namespace Brelvo.Game.Hud.Indicators;

/// <summary>
/// Lets the panel that it sits on appear when its values change, or at a portal, and fade again. Who has completed no
/// tutorial yet has enough to look at: for him it stays away.
/// </summary>
public sealed class ChangeValuesHUDAnimator : Component
{
    public enum HudAnimatorType { ValuesChanged, PlayerTeleport }

    public HudAnimatorType _hudAnimatorType;
    public float _showDuration = .2f, _stableDuration = 4, _hideDuration = .6f;

    Tween? _showAndHideSequence, _showSequence, _hideSequence;

    FadeGroup Group => ((Widget)Object).Fade;

    protected override void OnEnable()
    {
        if (_hudAnimatorType == HudAnimatorType.PlayerTeleport) Listen(GameEventsManager.OnBeforeNextStageInitialized, Show);
        else
        {
            Listen(CurrencyWallet.OnCurrencyValueChanged, Show);
            Listen(GameEventsManager.OnDestroyCollectable, Show);
        }
        Listen(GameEventsManager.OnPause, ShowInPause);
        Listen(GameEventsManager.OnResume, HideAfterPause);
        Group.Alpha = 0;
        Show();
    }

    public void Show()
    {
        if (!SaveSettingsValues.IS_HIDE_HUD)
            Play(_showAndHideSequence ??= new Sequence { FadeTo(1, _showDuration), _stableDuration, FadeTo(0, _hideDuration) });
    }

    public void ShowInPause() => Play(_showSequence ??= FadeTo(1, _showDuration));
    public void HideAfterPause() => Play(_hideSequence ??= FadeTo(0, _hideDuration));

    void Play(Tween sequence)
    {
        if (!SaveManager.ANY_GAMEPLAY_TUTORIAL_IS_COMPLETED) return;
        _showAndHideSequence?.Stop();
        _showSequence?.Stop();
        _hideSequence?.Stop();
        sequence.Play(this);
    }

    Tween FadeTo(float alpha, float seconds) => new Tween<float>(() => Group.Alpha, alpha, seconds, value => Group.Alpha = value, Ease.OutQuad, float.Lerp);
}
