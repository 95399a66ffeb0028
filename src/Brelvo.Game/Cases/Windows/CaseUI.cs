/*
 * Runs the page of the case that CaseStore has chosen, from buying through the reel to the reward.
 * While the page is active, Live listens to wallet, inventory and menu events; most lead to
 * UpdateUI, which derives the texts and button states from the stores and
 * CaseStore.IsScrollingCase. An opened case goes through Roll, which sets that flag, fills the
 * reel and starts it, and End, which clears the flag and collects the rewards. Opening several
 * goes straight to End. Hush fades the page and enlarges the reel in between.
 */
using Brelvo.Game.Items;
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Items.Windows;

namespace Brelvo.Game.Cases.Windows;

/// <summary>One case: its reel, what is in it, how likely each rarity is, and the buttons to buy and open it.</summary>
public sealed class CaseUI : MenuPage
{
    public const string Panel = "Case view";
    /// <summary>
    /// ReelTop is the margin of the reel's layer and is subtracted again in Hush, so both must use
    /// the same value.
    /// </summary>
    const float Top = 80, HeadHeight = 64, ReelTop = Top + HeadHeight + 8, BelowReel = 192;

    readonly Image _picture = new() { Width = HeadHeight, Height = HeadHeight };
    readonly Label _name = new() { Style = Theme.Type.Heading }, _best = new() { IsNote = true }, _received = new() { IsNote = true };
    readonly Figure _owned = new("cases.owned"), _opened = new("cases.opened");
    readonly Sequence _more;
    readonly VirtualGrid _contents;
    readonly Column _chances = new();
    readonly Button _open = new("cases.open") { Format = ButtonFormat.Large }, _openFive = new("cases.open_five");
    readonly Button _buy = new("cases.buy") { Format = ButtonFormat.Large };
    readonly CaseOffer _offer = new() { IsOnButton = true };
    readonly Slider _time;
    readonly Row _below;
    readonly CaseReel _reel = new();
    readonly Label _safe = new("cases.safe") { IsNote = true, ActiveSelf = false };
    readonly Label _later = new("cases.rarest_later", CaseTuning.All.OpenedBeforeRarest) { IsNote = true, MostLines = 2 };
    List<SkinInfo> _items = [];
    CaseInfo? _case;
    /// <summary>
    /// The share last applied. A new turn starts from it, so reversing halfway doesn't jump.
    /// </summary>
    float _hush;

    public CaseUI() : base(Panel, "Shop swipe menu", Top)
    {
        // The slider has the limits that CaseReel.Duration clamps to, so the value UpdateUI writes
        // into it lies within its range.
        var reel = CaseTuning.All.Reel;
        _time = new()
        {
            Min = reel.MinDurationScroll, Max = reel.MaxDurationScroll, Unit = 1,
            Describe = v => $"{v:0} {LocalizationManager.GetLocalization("sec_short")}",
            OnChange = v => CaseReel.Duration = v,
        };
        _contents = new()
        {
            CellSize = new(88), Gap = 6, Grow = 1, Padding = new(6, 6), OnShow = (cell, index) => Fill((ItemFrame)cell, _items[index]),
            Make = MakeCell,
        };
        _more = new() { Tweens.Scale(_owned, new(1.35f), .08f), Tweens.Scale(_owned, Vector3.One, .25f, Ease.OutBack) };
        _openFive.OnClick = () => CaseInventory.OpenMultipleCase(_case!.ID, CaseTuning.All.OpenMultipleCaseCount);
        // A case that needs a pass leads to the offer of one instead of a purchase, which is why
        // UpdateUI keeps the button pressable for it.
        _buy.OnClick = () => { if (CaseStore.NeedsPass(_case!)) MenuEventsManager.PremiumNeed(); else CaseStore.BuyCase(_case!); };
        _buy.Content.Add(_offer);
        // When the wait for a free case ends, the offer changes its own text; the state of the
        // button around it needs UpdateUI.
        _offer.OnReady = UpdateUI;
        Content.Add(
        [
            new Row
            {
                Place = Anchor.TopLeft, AlignX = Align.Stretch, Gap = Theme.Space.X4, Height = HeadHeight,
                Children = { _picture, new Column { Children = { _name, _best } }, new Spacer(), _owned, new Widget { Width = Theme.Space.X4 }, _opened },
            },
            _below = new Row
            {
                Place = Anchor.Fill, Margin = new(0, HeadHeight + Theme.Space.X2 + BelowReel, 0, 0), Gap = Theme.Page.Gutter, Across = Align.Stretch,
                Children =
                {
                    new ListPanel("cases.inside")
                    {
                        Width = Theme.Page.Columns(6),
                        HeadPadding = new(Theme.Space.X3, Theme.Space.X3, Theme.Space.X3, 2),
                        Head = { _received },
                        Content = { _contents },
                    },
                    new Section("cases.chances") { Width = Theme.Page.Columns(3), Gap = 0, Content = { _chances, new Spacer(), _later } },
                    new Section
                    {
                        Grow = 1,
                        Content = { _open, _openFive, _buy, new Spacer(), new Label("cases.time") { IsNote = true }, _time },
                    },
                },
            },
        ]);
        // The strip reaches from edge to edge.
        Add(new Layer { Place = Anchor.Top, AlignX = Align.Stretch, Margin = new(0, ReelTop, 0, 0), Children = { _reel } });
        Hints.Add([new KeyHint("cases.open", Key.Enter, Key.PadSouth), new KeyHint("menu.hint_back", Key.Escape, Key.PadEast)]);
        Notes.Add(_safe);
        Add(new WhileActive(Live));
    }

    void Live(Component life)
    {
        life.Listen(CurrencyWallet.OnCurrencyValueChanged, UpdateUI);
        life.Listen(LikesWallet.OnValueChanged, UpdateUI);
        life.Listen(CaseInventory.OnAddCase, Welcome);
        life.Listen(CaseInventory.OnOpenCase, Roll);
        life.Listen(CaseInventory.OnOpenMultipleCase, (caseInfo, _) => { if (caseInfo == _case) End(false); }); // five need no reel
        life.Listen(MenuEventsManager.OnClickOpenCaseWindow, _ => OpenCaseWindow());
        life.Life.OnEnd(() => { if (CaseStore.IsScrollingCase) End(false); }); // whatever ends it, nobody waits for this reel any more
        _reel.Rest();
        // Set at once and not by a tween: a reel that is hidden in mid-run stops its tweens, and
        // the page could otherwise come back half faded.
        Hush(0);
        OpenCaseWindow();
    }

    void Welcome(CaseInfo added)
    {
        UpdateUI();
        // The counts above are refreshed for any added case, but the bounce and the move of the
        // focus belong to the one on display.
        if (added != _case) return;
        _more.Play(Fade);
        // Who bought his first one wants to open it, and pays for no second one by pressing the key again.
        if (_buy.IsFocused && (!_buy.Interactable || CaseInventory.CountCasesInInventoryByID(added.ID) == 1)) Focus.Set(_open, Focus.IsShown);
    }

    /// <summary>Shows the case that the store has chosen.</summary>
    void OpenCaseWindow()
    {
        if (CaseStore.CurrentCaseInfo is not { } chosen) return;
        // The strip is drawn anew for another case alone; the same case keeps its strip as the
        // last run left it.
        if (_case != chosen)
        {
            _case = chosen;
            var roll = CaseOpener.Draw(chosen, 1, SaveManager.CASES_OPENED);
            _reel.CreateItemsInCase(chosen, roll.Pool, roll.Drops[0]);
            // Rarest first. UpdateUI relies on it when it takes _items[0] for the rarest thing in
            // the case.
            _items = [.. chosen.ContainedItems.OrderByDescending(i => i.SkinItemRarity)];
            InitializeChances(chosen);
        }
        // Done for an unchanged case too, since its cells show counts and received marks that an
        // opening alters.
        _contents.Show(_items.Count);
        UpdateUI();
        if (LastFocus is not ItemFrame) LastFocus = null; // only who looked at a thing goes on where he was
    }

    void InitializeChances(CaseInfo caseInfo)
    {
        // GetDropChance gives a share of 1, so .008 becomes .8 percent. Reversing the enum's
        // rising order puts the rarest line on top.
        var chances = Enum.GetValues<SkinItemRarity>().Select(r => (Rarity: r, Percent: caseInfo.GetDropChance(r) * 100)).Reverse().ToList();
        float best = chances.Where(c => c.Rarity >= SkinItemRarity.Ancient).Sum(c => c.Percent), most = chances.Max(c => c.Percent);
        (_best.Key, _best.Values) = ("cases.best", [$"{100 / best:0}"]);
        // With no chance of Ancient or better the division above has no finite result, so the line
        // is hidden.
        _best.SetActive(best > 0);
        _chances.Refill(chances.Select(c => new ChanceLine(c.Rarity, c.Percent, most)));
    }

    /// <summary>
    /// A cell is made before it is known what it will show, and may show something else later. Its
    /// handlers therefore look the item up when pressed.
    /// </summary>
    ItemFrame MakeCell()
    {
        var cell = new ItemFrame { Format = ItemFormat.Medium };
        cell.OnClick = () => View(cell);
        if (DebugParameters.GetItemsHaveGetItemButton())
            cell.Add(new Button
            {
                Icon = "plus", Format = ButtonFormat.Small, Place = Anchor.BottomRight, TakesFocus = false,
                OnClick = () => Item(cell).AddToInventory(),
            });
        return cell;
    }

    /// <summary>
    /// Relies on the cell's Name being the item's ID as text. First throws if no item matches, so
    /// an unfilled cell must not get here.
    /// </summary>
    SkinInfo Item(ItemFrame cell) => _items.First(i => $"{i.ID}" == cell.Name);

    static void Fill(ItemFrame cell, SkinInfo item)
    {
        cell.Show(new OwnedItem(item, InventoryHelper.GetNumberOfSkins(item)));
        (cell.IsReceived, cell.IsSecret) = (item.WasReceived, item.IsUnknown);
    }

    void View(ItemFrame cell) { if (!cell.IsSecret) MenuEventsManager.ViewItem(Item(cell)); }

    /// <summary>
    /// Can be called at any time and as often as needed: it computes everything anew, and does
    /// nothing before a case is chosen.
    /// </summary>
    void UpdateUI()
    {
        if (_case == null) return;
        int owned = CaseInventory.CountCasesInInventoryByID(_case.ID);
        (_picture.Picture, _name.Text, _time.Value) = (CasePicture.Of(_case), _case.Name, CaseReel.Duration);
        _owned.Value.Write($"{owned}");
        _opened.Value.Write($"{SaveManager.CASES_OPENED}");
        (_received.Key, _received.Values) = ("cases.received", [_items.Count(i => i.WasReceived), _items.Count]);
        // If the last case is being opened, owned is 0 and isFree false: _open stays enabled
        // without an action, while _openFive, the slider and the contents are locked.
        bool isFree = _contents.Fade.Interactable = !CaseStore.IsScrollingCase; // nobody turns away by accident before he sees what he got
        (_open.Interactable, _openFive.Interactable, _time.Interactable) =
            (!isFree || owned > 0, isFree && owned >= CaseTuning.All.OpenMultipleCaseCount, isFree);
        _open.OnClick = isFree ? () => CaseInventory.OpenCase(_case.ID) : null; // while a reel runs it only keeps the focus from what else could be pressed
        _open.Kind = owned > 0 ? ButtonKind.Primary : ButtonKind.Secondary;
        // Has to run before the lines below, which read the IsPrice it sets.
        _offer.Show(_case);
        // The word "buy" stands beside a price; other offers bring their own words.
        _buy.Label!.SetActive(_offer.IsPrice);
        _buy.Interactable = isFree && (CaseStore.IsOffered(_case, Clock.Utc) || CaseStore.NeedsPass(_case));
        _buy.Kind = owned == 0 && _case.IsEnoughCurrencyToBuy() ? ButtonKind.Primary : ButtonKind.Secondary;
        FirstFocus = owned > 0 ? _open : _offer.IsPrice ? null : _buy; // never on a price: who opened his last case with Enter may press it once more
        // Shown while too few cases have been opened, and just for a case whose rarest item is at
        // least ExceedinglyRare.
        _later.SetActive(SaveManager.CASES_OPENED < CaseTuning.All.OpenedBeforeRarest && _items[0].SkinItemRarity >= SkinItemRarity.ExceedinglyRare);
        _safe.SetActive(!isFree);
        // The indices follow the order in which the constructor added the hints: 0 opens, 1 goes
        // back.
        Hints[0].SetActive(isFree && owned > 0);
        Hints[1].SetActive(isFree);
    }

    /// <summary>
    /// The flag comes first because UpdateUI reads it to lock the page. The reel must be filled
    /// before it runs, as it stops at the drop placed in it here.
    /// </summary>
    void Roll(CaseInfo caseInfo)
    {
        if (caseInfo != _case) return;
        CaseStore.IsScrollingCase = true;
        // The drop was settled by CaseOpener before this event; the reel merely runs to it.
        _reel.CreateItemsInCase(caseInfo, CaseOpener.Last!.Pool, CaseOpener.Last.Drops[0]);
        UpdateUI();
        TurnTo(1);
        _reel.AnimateReelScroll(() => End(true));
    }

    /// <param name="view">The player has seen the reel stop, and sees what he got.</param>
    void End(bool view)
    {
        // Cleared before UpdateUI, which would otherwise leave the page locked.
        CaseStore.IsScrollingCase = false;
        // Collected even if the page is no longer active, so leaving during a run doesn't skip
        // this step.
        var rewards = CaseOpener.GetRewardAfterScroll(view);
        UpdateUI();
        if (!IsActive) return; // the won item is before him
        // Rest stops the tweens bound to the reel, and TurnTo binds its own to it; the other way
        // round the page would stay dark.
        _reel.Rest();
        TurnTo(0);
        OpenCaseWindow();
        // Several rewards get a window of their own, which takes the focus; with one or none it
        // returns to this page.
        Focus.Enter(rewards.Count > 1 ? (Widget)Canvas!.Add(new MultipleCaseOpener(_case!, rewards)) : this);
    }

    void TurnTo(float hush) => Tweens.Value(_hush, hush, Theme.Motion.Slow, Hush, Ease.OutCubic).InRealTime().For(_reel).Play(Fade);

    /// <summary>From 0 to 1 the page falls silent, and the reel comes large into its middle.</summary>
    void Hush(float share)
    {
        _hush = share;
        _below.Fade.Alpha = 1 - share;
        // Halfway, at a share of .5, the reel has 1.25 times its size.
        _reel.Magnified = float.Lerp(1, CaseReel.Large, share);
        // The bracket is the way from ReelTop to the middle of the space below the top bar. With a
        // page of 1080, a bar of 60 and a reel of 176 it is (1080 + 60 - 176) / 2 - 152 = 330, and
        // half of that at a share of .5.
        _reel.LocalPosition = new(0, share * ((Size.Y + Theme.Size.TopBar - _reel.Size.Y) / 2 - ReelTop), 0);
    }
}
