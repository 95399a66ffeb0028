namespace Brelvo.Game.Services.Adverts;

/// <summary>
/// Stands in for a network's adverts, which do not exist here: a window that says so and counts down. Watched to the end it pays, closed
/// before it does not. What a network would do to fetch one stands here too.
/// </summary>
public sealed class TestAd : Window
{
    /// <summary>Before everything, also while something loads.</summary>
    public const int InFront = 1100;
    public const float Seconds = 5;
    /// <summary>Seconds in which the key that asked for it, pressed once more, doesn't close it.</summary>
    const float Deaf = .7f;
    const float LoadSeconds = .5f;

    /// <summary>The player's word, as a network would be told it.</summary>
    public static bool IsPersonal { get; set; } = true;
    /// <summary>Passes while one is fetched.</summary>
    public static Wait Loading => Wait.RealSeconds(LoadSeconds);
    /// <summary>Why none can be had or shown now.</summary>
    public static string? Fault => RemoteConfigController.AdsNetwork && !AuthorizationCheck.isConnectedToInternet ? "There is no connection." : null;

    readonly Ring _ring = new();
    readonly Label _left = new() { Style = Theme.Type.NumeralLarge, Place = Anchor.Center };
    readonly Button _close;
    readonly Countdown _countdown;

    /// <param name="text">Says why it came.</param>
    /// <param name="close">Says what closing it before its end means.</param>
    public TestAd(string text = "ads.text", string close = "ads.close") : base("ads.title")
    {
        ActiveSelf = false;
        OnBack = Leave;
        _ring.Add(_left);
        Content.Add(new Row { Gap = Theme.Space.X6, Children = { _ring, new Label(text) { Style = Theme.Type.Lead, Grow = 1 } } });
        if (RemoteConfigController.AdsNetwork) Content.Add(new Label(IsPersonal ? "ads.personal" : "ads.general") { IsNote = true });
        _close = new(close) { OnClick = Leave };
        _close.Fade.Interactable = false;
        Footer.Add([new Spacer(), _close]);
        Add(_countdown = new Countdown(this));
    }

    public Action? OnRewarded { get; init; }
    /// <summary>It has left the screen, with or without a reward.</summary>
    public Action? OnDismissed { get; init; }

    /// <summary>Shows it over everything, whatever scene comes. False when it can't be shown.</summary>
    public bool Show()
    {
        if (Fault != null) return false;
        var canvas = new Canvas { Order = InFront, FollowsInterfaceSize = true, Children = { this } };
        OnClosed = () => { canvas.Destroy(); OnDismissed?.Invoke(); };
        Scenes.Lasting.Add(canvas);
        Open();
        return true;
    }

    void ShowTime(float seconds)
    {
        _ring.Value = seconds / Seconds;
        _left.Write($"{MathF.Ceiling(Seconds - seconds):0}");
        if (_close.Fade.Interactable || seconds < Deaf) return;
        _close.Fade.Interactable = true;
        Focus.Enter(this);
    }

    void End()
    {
        OnRewarded?.Invoke();
        Leave();
    }

    // While it fades out, nothing can be earned any more.
    void Leave()
    {
        if (!_countdown.Enabled) return;
        _countdown.Enabled = false;
        Close();
    }

    sealed class Countdown(TestAd ad) : Component
    {
        readonly BrelvoInputActions _input = new();

        protected override void OnEnable()
        {
            Tweens.Value(0, Seconds, Seconds, ad.ShowTime, Ease.Linear).InRealTime().WhenDone(ad.End).Play(this);
            _input.UI.Cancel.Enable(Life);
            Listen(_input.UI.Cancel.Performed, ad.Leave);
        }
    }
}
