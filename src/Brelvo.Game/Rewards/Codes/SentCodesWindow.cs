/*
 * Shows the codes in SaveManager.CREATED_PROMO_CODES, which maps each code to the friend's number.
 * Show runs when the window becomes active and fills it from the save: the newest code large, the
 * older ones as rows made by Line. What a code holds isn't stored beside it but read back out of
 * the code with that number.
 */
namespace Brelvo.Game.Rewards.Codes;

/// <summary>The gift codes that the player has made, the newest first and large, so that he can tell it to his friend.</summary>
public sealed class SentCodesWindow : MenuWindow
{
    const float RowHigh = 56, MostHigh = 264;

    readonly Row _gift = new() { Gap = Theme.Space.X3 };
    readonly Label _code = new() { Style = Theme.Type.Display, TextAlign = Align.Center };
    readonly Label _player = new() { Tone = Theme.Text.Secondary, TextAlign = Align.Center };
    readonly CopyButton _copy;
    readonly Column _others = new() { Gap = Theme.Space.X1 };
    readonly ScrollView _list;

    public SentCodesWindow() : base("codes.sent")
    {
        Extent = Theme.Size.WindowMedium;
        _list = new() { Children = { _others } };
        _copy = new("codes.copy_code") { Kind = ButtonKind.Primary, What = () => _code.Text };
        Content.Add([new Row { Children = { new Spacer(), _gift, new Spacer() } }, _code, _player, _list]);
        Footer.Add([new Spacer(), _copy]);
        Add(new WhileActive(_ => Show()));
    }

    void Show()
    {
        // At least one code has to exist, or codes[0] throws; the window that makes codes hides
        // its button to this one while there is none. Reversing puts the newest first as long as
        // the save lists them in the order they were added.
        var codes = SaveManager.CREATED_PROMO_CODES.Reverse().ToList();
        var (newest, player) = codes[0];
        _gift.Refill(PromotionalCodeGenerator.Read(newest, player).Look());
        _code.Text = PromotionalCodeGenerator.Spoken(newest);
        (_player.Key, _player.Values) = ("codes.only_for", [player]);
        _others.Refill(codes.Skip(1).Select(one => Line(one.Key, one.Value)));
        // Counts the older codes only: three need 3 * 56 = 168 and the margin, while five would
        // need 280 and are held at 264.
        _list.Height = MathF.Min((codes.Count - 1) * RowHigh + Theme.Space.X2, MostHigh);
        _list.SetActive(codes.Count > 1);
    }

    static Row Line(string code, string player)
    {
        string spoken = PromotionalCodeGenerator.Spoken(code);
        var name = new Label { Text = spoken, Style = Theme.Type.Label };
        return new()
        {
            Gap = Theme.Space.X4,
            Children =
            {
                new Row { Grow = 1, Gap = Theme.Space.X3, Children = { PromotionalCodeGenerator.Read(code, player).Look() } },
                new Column { Across = Align.End, Children = { name, new Label("codes.for_player", player) { IsNote = true } } },
                new CopyButton("codes.copy") { Format = ButtonFormat.Small, What = () => spoken },
            },
        };
    }
}
