using Brelvo.Game.Items;
using Brelvo.Game.Items.Models;
using Brelvo.Game.Items.Widgets;

namespace Brelvo.Game.Cases.Windows;

/// <summary>A case in the shop: its picture, and below it what it costs or what it waits for.</summary>
public sealed class CaseButtonView : Column
{
    const float PictureHeight = 168;

    readonly CaseInfo _caseInfo;
    readonly ItemFrame _frame;
    readonly CaseOffer _offer = new();

    public CaseButtonView(CaseInfo caseInfo)
    {
        (Gap, _caseInfo) = (Theme.Space.X2, caseInfo);
        _frame = new ItemFrame { Rarity = caseInfo.CaseRarity, Width = null, Height = PictureHeight, OnClick = () => CaseStore.OpenCaseWindow(caseInfo) };
        Children.Add([_frame, _offer]);
        Add(new Glimpses { Of = this });
    }

    public void UpdateState()
    {
        (_frame.ItemName, _frame.Picture, _frame.Count) = (_caseInfo.Name, CasePicture.Of(_caseInfo), CaseInventory.CountCasesInInventoryByID(_caseInfo.ID));
        _frame.Interactable = _caseInfo.CanBuy();
        _offer.Show(_caseInfo);
    }

    /// <summary>While the player points at the case, one thing after the other looks out of it.</summary>
    sealed class Glimpses : Component
    {
        const double Seconds = .8;

        SkinInfo? _next;
        double _due;

        public required CaseButtonView Of { get; init; }

        protected override void OnUpdate()
        {
            if (Of._frame.IsHovered || Of._frame.IsFocused && Focus.IsShown) SetNewKnifeSpriteIcon();
            else (Of._frame.Item, _next) = (null, null);
        }

        // The picture of the next one is taken while the one before is seen.
        void SetNewKnifeSpriteIcon()
        {
            if (_next == null) (_next, _due) = (Pick(), Clock.RealNow + Seconds / 2);
            if (_next == null || ItemPicture.Find(_next) == null || Clock.RealNow < _due) return;
            (Of._frame.Item, _next, _due) = (_next, Pick(), Clock.RealNow + Seconds);
        }

        // Nothing for a case of which the player knows no item yet.
        SkinInfo? Pick() => Of._caseInfo.ContainedItems.Where(i => !i.IsUnknown).ToList() is { Count: > 0 } known ? Chance.Pick(known) : null;
    }
}
