/*
 * Lets the player pick an item, a case, likes or an honour, type a friend's number, and turn both
 * into a code. Each choice passes through Choose into _gift, and UpdateWindow redraws the lists,
 * the fee and the state of the button from _gift and the save. WhyNot is the gate: ShowWhy
 * displays its answer, and Ask and GenerateGiftPromotionalCode stop on it. Once the player
 * confirms the question, the code is written, the gift and its fee leave him, the game is saved
 * and the window of sent codes opens.
 */
using Brelvo.Game.Cases;
using Brelvo.Game.Items;
using Brelvo.Game.Items.Widgets;
using static Brelvo.Game.Core.Saves.PromotionalCodeRewardType;

namespace Brelvo.Game.Rewards.Codes;

/// <summary>Puts something of the player's own into a code that only one friend can redeem: at the left what he may give, at the right for whom.</summary>
public sealed class GiftPromotionalCodeCreatorWindow : MenuWindow
{
    /// <summary>
    /// A friend's number has exactly this many digits: the field is limited to them, and WhyNot
    /// refuses fewer.
    /// </summary>
    const int Digits = 7;
    const float High = 396, ListWidth = 600, CaseWidth = 120, Picture = 96;
    static readonly Vector2 Cell = new(108);

    /// <summary>A code was made: it is in the save, and the gift no longer is.</summary>
    public static readonly GameEvent OnCreatedGiftPromoCode = new();

    readonly Label _lastKind = new("codes.likes");
    readonly Segments _kinds;
    readonly ItemsGrid _items = new(ItemFormat.Medium, Cell) { Grow = 1 };
    readonly Grid _cases = new() { CellWidth = CaseWidth, Gap = Theme.Space.X2 };
    readonly Column _others = new();
    /// <summary>
    /// In the order of the segments in _kinds: 0 items, 1 cases, 2 likes and honours. Choose and
    /// UpdateWindow rely on the same indexes, so a new kind has to be added in all of these places.
    /// </summary>
    readonly Widget[] _lists;
    readonly Label _none = new() { Tone = Theme.Text.Secondary, Place = Anchor.Center, Margin = new(Theme.Space.X12, 0), TextAlign = Align.Center };
    readonly Row _chosen = new() { Gap = Theme.Space.X3, Height = Picture }, _feeLine;
    readonly Amount _fee = new(CurrencyType.SurfCoin);
    readonly FactLine _left = new("codes.left");
    readonly TextField _player = new("codes.number") { Icon = "user", MostCharacters = Digits, Takes = char.IsAsciiDigit };
    readonly Label _why = new() { IsNote = true };
    readonly Button _make = new("codes.make") { Kind = ButtonKind.Primary, Icon = "gift" };
    readonly Button _sent = new("codes.sent") { Kind = ButtonKind.Ghost, Icon = "album" };
    /// <summary>
    /// Its default, with the type None, means that nothing is chosen.
    /// </summary>
    PromotionalCode _gift;

    public GiftPromotionalCodeCreatorWindow() : base("codes.send")
    {
        Extent = Theme.Size.WindowLarge;
        _kinds = new([new("codes.items"), new("codes.cases"), _lastKind]) { OnChange = _ => UpdateWindow() };
        _items.OnChoose = (_, owned) => Choose(new(Item, owned.Item.ID));
        _lists = [_items, Scrolling(_cases), Scrolling(_others)];
        _feeLine = new() { Children = { new Label("codes.fee") { Tone = Theme.Text.Secondary, Grow = 1 }, _fee } };
        var things = new Column
        {
            Width = ListWidth, Gap = Theme.Space.X3,
            Children = { _kinds, new Panel { Grow = 1, Padding = 3, Children = { new Column { Children = { _lists } }, _none } } },
        };
        var friend = new Column
        {
            Grow = 1, Gap = Theme.Space.X3,
            Children =
            {
                _chosen, _feeLine, _left,
                new Divider(),
                new Label("codes.for") { Style = Theme.Type.Label }, _player, new Label("codes.for_text") { IsNote = true },
                new Spacer(),
                _why,
            },
        };
        Content.Add(new Row { Gap = Theme.Space.X6, Height = High, Across = Align.Stretch, Children = { things, friend } });
        Footer.Add([_sent, new Spacer(), _make]);
        (_make.OnClick, _player.OnSubmit, _player.OnChange) = (Ask, _ => Ask(), _ => ShowWhy());
        _sent.OnClick = () => MenuWindowsLoader.Open<SentCodesWindow>();
        FirstFocus = _kinds;
        Add(new WhileActive(life =>
        {
            // Inventories and wallets can change while the window is open, and with them what may
            // be given and whether the fee can be paid.
            life.Listen([InventoryKnives.OnInventoryLoaded, InventoryHands.OnInventoryLoaded], UpdateWindow);
            life.Listen([LikesWallet.OnValueChanged, CurrencyWallet.OnCurrencyValueChanged], UpdateWindow);
            UpdateWindow();
        }));

        static ScrollView Scrolling(Widget list) => new() { Grow = 1, Padding = Theme.Space.X2, Children = { list } };
    }

    /// <summary>For who comes with the thing already chosen.</summary>
    public void Choose(PromotionalCode gift)
    {
        _gift = gift;
        _kinds.Index = gift.Type switch { Item => 0, Case => 1, _ => 2 };
        UpdateWindow();
        // A number already typed stays as it is; the focus moves to the field only when it is
        // empty.
        if (_player.Text == "") Focus.Set(_player);
    }

    /// <summary>Shows what the player may give now.</summary>
    public void UpdateWindow()
    {
        // Comes first, since the lists and the fee below are drawn from _gift: a thing that is
        // gone, such as the last case of its kind just sent, must not stay chosen.
        if (!_gift.IsSendable()) _gift = default;
        var honours = CodeGifts.SendableHonours.ToList();
        _lastKind.Key = honours.Count > 0 ? "codes.others" : "codes.likes";
        for (int i = 0; i < _lists.Length; i++) _lists[i].SetActive(i == _kinds.Index);
        int count = _kinds.Index switch { 0 => ShowItems(), 1 => ShowCases(), _ => ShowOthers(honours) };
        _none.SetActive(count == 0);
        _none.Key = _kinds.Index == 0 ? "codes.no_items" : "codes.no_cases";
        _sent.SetActive(SaveManager.CREATED_PROMO_CODES.Count > 0);
        ShowGift();
    }

    int ShowItems()
    {
        var items = CodeGifts.Items();
        _items.Show(items);
        return items.Count;
    }

    int ShowCases()
    {
        var cases = CaseInventory.GetAllCasesInInventory().OrderByDescending(c => c.Key.CaseRarity).ToList();
        _cases.Refill<ItemFrame, KeyValuePair<CaseInfo, int>>(cases, (cell, owned) =>
            (cell.Width, cell.Rarity, cell.ItemName, cell.Picture, cell.Count, cell.OnClick) =
                (null, owned.Key.CaseRarity, owned.Key.Name, CasePicture.Of(owned.Key), owned.Value, () => Choose(new(Case, owned.Key.ID))));
        return cases.Count;
    }

    int ShowOthers(List<PromotionalCode> honours)
    {
        // The amounts come from the plan, and one that the player doesn't have is still listed but
        // can't be pressed.
        var likes = CodesPlan.All.Likes.Select(count => new PromotionalCode(Likes, count));
        _others.Refill(likes.Concat(honours).Select(gift => new ListRow
        {
            Interactable = gift.IsSendable(), IsSelected = gift == _gift, OnClick = () => Choose(gift),
            Content = { gift.Type == Likes ? [new Amount(CurrencyType.Likes, gift.Value)] : gift.Look() },
        }));
        return _others.Children.Count;
    }

    void ShowGift()
    {
        bool isChosen = _gift.Type != None;
        _chosen.Refill(isChosen ? _gift.Look(Picture) : [new Label("codes.choose") { Style = Theme.Type.LeadStrong, Tone = Theme.Text.Secondary }]);
        _feeLine.SetActive(isChosen);
        (_fee.Value, _fee.IsTooMuch) = (_gift.Fee(), !CurrencyWallet.IsEnoughMoney(_gift.Fee()));
        _left.Value.Text = $"{LeftToday}";
        ShowWhy();
    }

    void ShowWhy()
    {
        // No reason means that the code can be made: the note then shows codes.final and the
        // button opens.
        var (why, value) = WhyNot();
        (_why.Key, _why.Values, _make.Interactable) = (why ?? "codes.final", [value], why == null);
    }

    /// <summary>
    /// The saved count belongs to the UTC day of the last code, so on another day it is read as 0
    /// and needs no reset at midnight. With 3 a day and a count of 2, there is 1 left on the same
    /// day and 3 on the next.
    /// </summary>
    static int LeftToday =>
        CodesPlan.All.SentADay - (SaveManager.LAST_CREATE_PROMOCODE_DATE_TIME.Date == Clock.Utc.Date ? SaveManager.PROMOTIONAL_CODES_DAILY_CREATE_COUNT : 0);

    /// <summary>What is missing, by the text's key.</summary>
    (string? Key, string Value) WhyNot()
    {
        // What remains of the pause since LAST_CLOUD_SAVE_TIME: with RestHours at 2 and half an
        // hour gone, an hour and a half. Zero or less lets the player go on.
        var rest = TimeSpan.FromHours(CodesPlan.All.RestHours) - Utilities.Since(ref SaveManager.LAST_CLOUD_SAVE_TIME);
        bool isFree = DebugParameters.GetPromoCodesDebug();
        // The first hindrance found is the one shown, so the order decides what the player reads.
        // Debug mode lifts the pause and the daily limit, but a gift and a friend's full number,
        // not the player's own, are still required.
        return rest > TimeSpan.Zero && !isFree ? ("codes.rest", AbbrevationUtility.AbbreviateTimeHoursMinutesSeconds(rest.TotalSeconds))
            : LeftToday <= 0 && !isFree ? ("codes.tomorrow", "")
            : _gift.Type == None ? ("codes.choose_first", "")
            : !CurrencyWallet.IsEnoughMoney(_gift.Fee()) ? ("codes.poor", "")
            : _player.Text.Length < Digits ? ("codes.number_missing", $"{Digits}")
            : _player.Text == SaveManager.USER_PROMO_ID2 ? ("codes.own_number", "")
            : (null, "");
    }

    /// <summary>Nobody can take it back, so a wrong number must be seen before.</summary>
    void Ask()
    {
        // Submitting the number field leads here too, without the button, so its being locked is
        // not enough.
        if (WhyNot().Key != null) return;
        var question = new SimpleWindowGameObject("codes.sure", _player.Text)
        {
            Button2 = "codes.back", Button1 = "codes.make",
            Content =
            {
                new Row { Gap = Theme.Space.X3, Children = { _gift.Look() } },
                new Label("codes.sure_text") { Tone = Theme.Text.Secondary },
            },
        };
        // Both buttons only disable the question; it is destroyed once it has closed.
        question.OnClosed = question.Destroy;
        question.OnClickButton2.Add(question.Disable);
        question.OnClickButton1.Add(() => { question.Disable(); GenerateGiftPromotionalCode(); });
        MenuWindowsLoader.Instance!._menuCanvas.Add(question);
        question.Activate();
    }

    void GenerateGiftPromotionalCode()
    {
        // Asked again, because the gift, the money or the pause may have changed while the
        // question was open.
        if (WhyNot().Key != null) return;
        // All of it in one frame, and on the disk before anybody can read the code: no crash loses or doubles the gift.
        string code = PromotionalCodeGenerator.Write(_gift, _player.Text);
        SaveManager.CREATED_PROMO_CODES[code] = _player.Text;
        // The next line works out the count from LeftToday before it stores the new date. With 3 a
        // day and 1 left it becomes 3 - 1 + 1 = 3, and for the first code of a day 1. Were the
        // date stored first, an older day's count would be taken for today's.
        SaveManager.CREATED_PROMO++;
        (SaveManager.PROMOTIONAL_CODES_DAILY_CREATE_COUNT, SaveManager.LAST_CREATE_PROMOCODE_DATE_TIME) = (CodesPlan.All.SentADay - LeftToday + 1, Clock.Utc);
        _gift.Send();
        SaveManager.SaveBeforeExit();
        OnCreatedGiftPromoCode.Raise();
        UpdateWindow();
        MenuWindowsLoader.Open<SentCodesWindow>();
    }
}
