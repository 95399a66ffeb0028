using System.Collections;

namespace Brelvo.Game.Services.Adverts;

/// <summary>Warns of an advert that comes by itself: the time that is left until then.</summary>
public sealed class InterstitialTimerCanvasUI : Canvas
{
    readonly Label _textTimer = new() { Style = Theme.Type.Numeral };

    public InterstitialTimerCanvasUI()
    {
        (Order, FollowsInterfaceSize, ActiveSelf) = (TestAd.InFront, true, false);
        Add(new Panel
        {
            Place = new(Anchor.Top, 0, Theme.Size.TopBar + Theme.Space.X8), Padding = new(Theme.Space.X4, Theme.Space.X3),
            Surface = Theme.Surface.Popup, Shadow = Theme.Shadow.Popup, CatchesPointer = false, Components = { new Appearing() },
            Children =
            {
                new Row { Gap = Theme.Space.X3, Children = { new Icon("advert"), new Label("ads.soon") { Style = Theme.Type.Label }, _textTimer } },
            },
        });
    }

    public static bool AdsTimerIsEnabled { get; private set; }

    protected override void OnActiveChanged()
    {
        base.OnActiveChanged();
        AdsTimerIsEnabled = IsActive;
    }

    public void Show() => SetActive(true);
    public void Hide() => SetActive(false);
    public void UpdateTimer(float seconds) => AbbrevationUtility.WriteTime(_textTimer, seconds);

    /// <summary>In real time: the game may stand still meanwhile. It ends early when an advert came otherwise.</summary>
    public IEnumerator CountDown(float seconds)
    {
        Show();
        for (; seconds > 0 && !AdsManager.AdsOpened; seconds -= Clock.RealDelta)
        {
            UpdateTimer(seconds);
            yield return Wait.EndOfFrame;
        }
    }
}
