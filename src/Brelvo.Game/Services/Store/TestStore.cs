using System.Text.Json;
using Brelvo.Engine.Storage;
using Brelvo.Game.Services.Adverts;

namespace Brelvo.Game.Services.Store;

/// <summary>
/// Stands in for the platform's store, which there is none: a window in place of the payment says that no money is taken. Like a real store it
/// remembers what was paid for until the game says that it was handed over, and tells the game of it once more after a crash.
/// </summary>
sealed class TestStore : Component
{
    public sealed record Payment(string Order, string Product);

    const string File = "test-store.json";

    readonly Canvas _canvas = new() { Order = TestAd.InFront, FollowsInterfaceSize = true };
    SimpleWindowGameObject? _question;
    SafeFile? _file;
    List<Payment> _open = [];

    /// <summary>Paid for, and not handed over yet.</summary>
    public required Action<Payment> Paid { get; init; }

    protected override void OnAwake() => Object.Add(_canvas);

    /// <summary>Opens for business. What was left open before is told again.</summary>
    public void Initialize()
    {
        _file ??= new(File);
        _open = _file.Read(bytes => JsonSerializer.Deserialize<List<Payment>>(bytes)!) ?? [];
        foreach (var payment in _open.ToList()) Paid(payment);
    }

    public void Buy(string product)
    {
        if (_question.OrNone() != null) return;
        _question = new("shop.confirm")
        {
            Button2 = "shop.not_now", Button1 = "shop.confirm_get",
            Content =
            {
                new Label("shop.confirm_text", LocalizationManager.GetLocalization($"shop.{product}")) { Style = Theme.Type.Lead, Tone = Theme.Text.Secondary },
            },
        };
        _question.OnClosed = _question.Destroy;
        _question.OnClickButton2.Add(_question.Disable);
        _question.OnClickButton1.Add(() => { _question.Disable(); Pay(product); });
        _canvas.Add(_question);
        _question.Activate();
    }

    void Pay(string product)
    {
        var payment = new Payment($"{Guid.NewGuid():N}", product);
        _open.Add(payment);
        Keep();
        Paid(payment);
    }

    /// <summary>The game has handed it over.</summary>
    public void Confirm(string order)
    {
        _open.RemoveAll(payment => payment.Order == order);
        Keep();
    }

    void Keep()
    {
        (_file ??= new(File)).Write(JsonSerializer.SerializeToUtf8Bytes(_open));
        SafeFile.Finish();
    }
}
