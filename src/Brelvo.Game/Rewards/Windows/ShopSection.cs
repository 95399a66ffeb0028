/*
 * Lays out the shop page as shelves under each other: gifts, rotating and constant knives, and
 * packs. The constructor builds the empty shelves, and the Show methods fill them with widgets or
 * offers handed in from outside, in any order and as often as needed. They put their things in
 * through Fill, which replaces a shelf and keeps the player's focus at the same place.
 * PremiumBanner is the wide card that may stand first among the gifts.
 */
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Items.Windows;
using Brelvo.Game.Rewards.Store;
using Brelvo.Game.Services;

namespace Brelvo.Game.Rewards.Windows;

/// <summary>
/// The premium pass, gifts, the showcase and the packs. Where there is a store it says at the top that it takes no money. It presses nobody: no
/// countdown but the real ones, nothing that blinks.
/// </summary>
public sealed class ShopSection : PageSection
{
    const float Top = 172;
    /// <summary>
    /// Width of one gift beside the banner, in page columns; ShowGifts takes it off the twelve to
    /// find what the banner may have.
    /// </summary>
    const int ColumnsOfCard = 2;

    readonly Row _gifts = new() { Gap = Theme.Page.Gutter, Across = Align.Stretch, Height = Top };
    readonly Grid _rotating = new() { Columns = 6, Gap = Theme.Page.Gutter }, _specific = new() { Columns = 6, Gap = Theme.Page.Gutter };
    readonly Icon _renewedSign = new("clock") { IsSmall = true, Tone = Theme.Text.Secondary };
    readonly Label _renewed = new() { IsNote = true };
    readonly Grid _packs = new() { Columns = 4, Gap = Theme.Page.Gutter };
    /// <summary>
    /// The heading and the grid of the packs together, so that ShowPacks can hide both at once.
    /// </summary>
    readonly Layer _store;

    public ShopSection() : base("rewards.shop")
    {
        // The same question decides in the special offers whether the starter kit is shown.
        if (DebugParameters.PurchasesIsAvailable()) Corner = new Chip("shop.test") { Tone = Theme.Status.Warning };
        _store = new ConditionPassLevels("packs", new Column
        {
            Gap = Theme.Space.X3,
            Children = { new Label("shop.packs") { Style = Theme.Type.LeadStrong }, _packs },
        });
        Content.Add(new ScrollView
        {
            Margin = new(-6, 0), Padding = new(6, 6),
            Children =
            {
                new Column
                {
                    Gap = Theme.Space.X4,
                    Children =
                    {
                        _gifts,
                        new ConditionPassLevels("showcase", new Column
                        {
                            Gap = Theme.Space.X3,
                            Children =
                            {
                                new Row
                                {
                                    Gap = Theme.Space.X2,
                                    Children =
                                    {
                                        new Label("shop.knives") { Style = Theme.Type.LeadStrong, Grow = 1 },
                                        _renewedSign,
                                        _renewed,
                                    },
                                },
                                _rotating,
                                new Label("shop.always") { Style = Theme.Type.LeadStrong },
                                _specific,
                            },
                        }),
                        _store,
                    },
                },
            },
        });
        Hints.Add(new KeyHint("menu.hint_select", Key.Enter, Key.PadSouth));
    }

    /// <summary>What stands at the top: the pass, if there is a store, and what can be had today.</summary>
    public void ShowGifts(params IReadOnlyList<Widget> gifts)
    {
        // The banner gets what the other gifts leave: with three gifts it is 12 - 2 * (3 - 1) = 8
        // columns, alone it is all 12. Only the first place is looked at, so a banner must come
        // first, and the list must not be empty.
        if (gifts[0] is PremiumBanner banner) banner.Width = Theme.Page.Columns(12 - ColumnsOfCard * (gifts.Count - 1));
        Fill(_gifts, gifts);
        // Must follow Fill, since it looks among the new widgets. It is null when none of them can
        // be used.
        FirstFocus = Canvases.Controls(_gifts).FirstOrDefault(c => c.IsUsable);
    }

    public void ShowShowcase(IEnumerable<KnifeOffer> rotating, IEnumerable<KnifeOffer> specific)
    {
        // The spread runs the query once into a list, because Fill needs a count and an index and
        // must not build the views twice.
        Fill(_rotating, [.. rotating.Select(offer => new KnifeOfferView(offer))]);
        Fill(_specific, [.. specific.Select(offer => new KnifeOfferView(offer))]);
    }

    /// <param name="left">Until other items come; nothing without a network.</param>
    public void ShowRenewal(string? left)
    {
        // Sign and text change together: null means offline, any other value is put into the
        // renewal text.
        _renewedSign.Show(left == null ? "offline" : "clock");
        if (left == null) _renewed.Key = "shop.showcase_offline"; else (_renewed.Key, _renewed.Values) = ("shop.renewed", [left]);
    }

    /// <param name="packs">None where there is no store.</param>
    public void ShowPacks(params IReadOnlyList<Widget> packs)
    {
        Fill(_packs, packs);
        // Without packs the heading would stand over nothing, so the whole shelf goes.
        _store.SetActive(packs.Count > 0);
    }

    /// <summary>Who stands at this shelf with the keys, as after buying something that leaves it, goes on at the same place.</summary>
    void Fill(Widget shelf, IReadOnlyList<Widget> things)
    {
        var page = Parent as IFocusHolder;
        // Looked up before Refill, while the focused control still belongs to the old things. It
        // is -1 when the section has no page, nothing had the focus, or the focus was on another
        // shelf.
        int place = page?.LastFocus.OrNone() is { } last ? shelf.Children.ToList().FindIndex(thing => ((Widget)thing).Holds(last)) : -1;
        shelf.Refill(things);
        // The index is held within the new list: if the last of six things is bought, place 5
        // becomes 4, the new last one. On an emptied shelf or with place -1 the focus is left as
        // it was.
        if (place >= 0 && things.Count > 0) page!.LastFocus = Canvases.Controls(things[Math.Min(place, things.Count - 1)]).FirstOrDefault();
    }
}

/// <summary>What the pass holds, told in one sentence and shown by three of its items.</summary>
sealed class PremiumBanner : Panel
{
    public PremiumBanner()
    {
        Padding = Theme.Space.X4 + Theme.Space.X1;
        var shown = new Row { Gap = Theme.Space.X2 };
        shown.Children.Add(IAPRewardsController.GetPremiumSkinsReward().OrderByDescending(i => i.SkinItemRarity).Take(3).Select(i =>
        {
            var cell = i.Cell(ItemFormat.Medium);
            // The three cells are only pictures here, so the focus passes them by and the button
            // is the one way on.
            cell.TakesFocus = false;
            return cell;
        }));
        var bought = new Chip("shop.bought") { Tone = Theme.Status.Success };
        // Read once, while the banner is built; after a purchase a new banner has to be given to
        // ShowGifts to show the chip.
        bought.SetActive(IAPRewardsController.CanPremiumAccess());
        Add(new Row
        {
            Gap = Theme.Space.X4,
            Children =
            {
                new Column
                {
                    Grow = 1, Gap = Theme.Space.X2,
                    Children =
                    {
                        new Row
                        {
                            Gap = Theme.Space.X2,
                            Children =
                            {
                                new Icon("crown") { IsSmall = true, Tone = Theme.Status.Warning },
                                new Label("shop.premium") { Style = Theme.Type.Label, Tone = Theme.Status.Warning },
                                bought,
                            },
                        },
                        new Label("shop.premium_title") { Style = Theme.Type.Title, MostLines = 2 },
                        new Spacer(),
                        new Button("shop.premium_look") { AlignX = Align.Start, OnClick = MenuEventsManager.PremiumNeed },
                    },
                },
                shown,
            },
        });
    }
}
