/*
 * Offers the upgrade of one zone and carries out the purchase. The texts are set once, while Fill
 * rebuilds the changing part from the state of the zone: what it requires, its price, or that it
 * is owned. BuyUpgrade checks, pays, unlocks, calls Fill again and lets the window close by itself
 * shortly after. The zone holds the truth, and the window keeps no copy of it.
 */
using System.Collections;
using Brelvo.Game.Cases;
using Brelvo.Game.Items;
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Items.Windows;

namespace Brelvo.Game.Hub.Windows;

/// <summary>What an upgrade is, what it asks for and what it costs. Here it is bought; afterwards the window only tells about it.</summary>
public sealed class WindowPolygonBuyUpgrade : Window
{
    readonly PolygonUpgradeZone _upgradeZone;
    /// <summary>
    /// The changing part of the content; Fill replaces all that is in it.
    /// </summary>
    readonly Column _about = new() { Gap = Theme.Space.X4 };
    readonly Button _upgradeButton;

    public WindowPolygonBuyUpgrade(PolygonUpgradeZone upgradeZone) : base("hub.upgrade", upgradeZone.Info.Number)
    {
        _upgradeZone = upgradeZone;
        _upgradeButton = new Button("hub.buy") { Kind = ButtonKind.Primary, OnClick = BuyUpgrade };
        Content.Add(
        [
            new Label { Text = Info.Name, Style = Theme.Type.Heading },
            new Label { Text = Info.Does, Style = Theme.Type.Lead },
            new Label { Text = Info.Text, Tone = Theme.Text.Secondary },
            _about,
        ]);
        FirstFocus = new Button("hub.close") { OnClick = Back }; // who stops in a ring has bought nothing yet
        Footer.Add([new Spacer(), FirstFocus, _upgradeButton]);
        // Needs the button and the zone, so it runs after both are set.
        Fill();
    }

    UpgradeInfo Info => _upgradeZone.Info;
    /// <summary>
    /// Worked out anew at each reading: not owned yet, condition met, and enough to pay with.
    /// </summary>
    public bool CanBuy => !_upgradeZone.IsUnlocked && _upgradeZone.CanUnlock && Info.Costs.CanPay();

    /// <summary>All is changed before the save that follows from it.</summary>
    public void BuyUpgrade()
    {
        // The button was last switched in Fill, and this method is public, so the conditions are
        // checked again at the moment of buying. After a purchase a second call ends here, as the
        // zone is unlocked by then, and nothing is paid twice.
        if (!CanBuy) return;
        SavePolygonValues.BOUGHT_UPGRADES_ID.Add(Info.Id);
        Info.Costs.Pay();
        Sounds.Play("Buy polygon upgrade");
        _upgradeZone.UnlockUpgrade();
        // Has to follow the unlocking, because it reads IsUnlocked to swap the price for the note
        // of ownership and to hide the buy button.
        Fill();
        LastFocus = null; // the next press closes it
        Focus.Enter(this);
        Add(new WhileActive(life => life.Run(GiveWay())));
    }

    /// <summary>What was bought is a better sight than the window that says so.</summary>
    IEnumerator GiveWay()
    {
        // Real time, because play is paused while a window of RunWindows is open.
        yield return Wait.RealSeconds(1.2);
        Back();
    }

    void Fill()
    {
        // Three cases: owned shows only the note, an upgrade without condition only its price, and
        // the others the requirement above the price.
        _about.Refill(_upgradeZone.IsUnlocked ? [Yours()] : Info.ConditionToOpen == ConditionsToOpen.None ? [Price()] : (Widget[])[Requirement(), Price()]);
        _upgradeButton.SetActive(!_upgradeZone.IsUnlocked);
        _upgradeButton.Interactable = CanBuy;
    }

    static IconText Yours() => new("check", "hub.is_yours", Theme.Status.Success);

    /// <summary>
    /// Used only where there is a condition. The name of the condition is part of the text key, so
    /// a new kind of condition needs its own "hub.needs." text. A met one fills the bar without
    /// dividing; otherwise 3 of 4 gives .75, and the cast to float keeps that from being cut to 0.
    /// </summary>
    Column Requirement()
    {
        bool met = _upgradeZone.CanUnlock;
        return new()
        {
            Gap = Theme.Space.X2,
            Children =
            {
                new Row
                {
                    Gap = Theme.Space.X2,
                    Children =
                    {
                        new Icon(met ? "check" : "lock") { IsSmall = true, Tone = met ? Theme.Status.Success : Theme.Text.Secondary },
                        new Label($"hub.needs.{Info.ConditionToOpen}", Info.ConditionsCountValue) { Grow = 1 },
                        new Label { Text = _upgradeZone.GetConditionToOpenCount(), Style = Theme.Type.Label },
                    },
                },
                new ProgressBar
                {
                    IsThin = true, Value = met ? 1 : (float)_upgradeZone.ConditionCounter / Info.ConditionsCountValue,
                    Tone = met ? Theme.Status.Success : Theme.Accent.Base,
                },
            },
        };
    }

    /// <summary>
    /// Currencies become one amount, marked when the player can't pay it. Items and cases become
    /// one cell for each asked id. Whatever is left, such as a free upgrade, reads as free.
    /// </summary>
    Row Price()
    {
        var price = new Row { Gap = Theme.Space.X2 };
        var costs = Info.Costs;
        switch (costs.Type)
        {
            case PriceType.SurfCoin or PriceType.Like:
                price.Add(new Amount(costs.Type == PriceType.Like ? CurrencyType.Likes : CurrencyType.SurfCoin, costs.Value) { IsTooMuch = !costs.CanPay() });
                break;
            case PriceType.Items:
                price.Children.Add(Cells(costs.ItemIds, HubPrice.Owned, Item));
                break;
            case PriceType.Cases: price.Children.Add(Cells(costs.CaseIds, CaseInventory.CountCasesInInventoryByID, Case)); break;
            default: price.Add(new Label("hub.free") { Style = Theme.Type.Label }); break;
        }
        return new() { Gap = Theme.Space.X3, Children = { new Label("hub.price") { Tone = Theme.Text.Secondary, Grow = 1 }, price } };
    }

    static ItemFrame Item(int id) => new ItemFrame { Format = ItemFormat.Small }.Show(InventoryHelper.GetSkinInfoByID(id)!.Owned(1));

    /// <summary>
    /// The id must be known to CasesData, since what is found is read without a check.
    /// </summary>
    static ItemFrame Case(int id)
    {
        var found = CasesData.GetCaseInfoByID(id)!;
        return new() { Format = ItemFormat.Small, Rarity = found.CaseRarity, Picture = CasePicture.Of(found) };
    }

    /// <summary>Those that the player doesn't have are grey.</summary>
    static IEnumerable<ItemFrame> Cells(IReadOnlyList<int> asked, Func<int, int> owned, Func<int, ItemFrame> cell)
    {
        // Missing is compared by position and not by id, so that equal ids can differ: for asked
        // ids 7 and 7, position 1 can be grey while position 0 is not.
        var missing = HubPrice.Missing(asked, owned);
        return asked.Select((id, i) => { var frame = cell(id); frame.IsUnavailable = missing.Contains(i); return frame; });
    }
}
