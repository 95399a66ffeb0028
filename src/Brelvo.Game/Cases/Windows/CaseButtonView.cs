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
    }

    public void UpdateState()
    {
        (_frame.ItemName, _frame.Picture, _frame.Count) = (_caseInfo.Name, CasePicture.Of(_caseInfo), CaseInventory.CountCasesInInventoryByID(_caseInfo.ID));
        _frame.Interactable = _caseInfo.CanBuy();
        _offer.Show(_caseInfo);
    }
}
