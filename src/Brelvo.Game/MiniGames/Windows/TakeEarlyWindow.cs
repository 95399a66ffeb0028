using Brelvo.Game.MiniGames.Deposits;

namespace Brelvo.Game.MiniGames.Windows;

/// <summary>Asks before a deposit is taken out early: hours of play may lie in it, and its button is the one that pays it when it is ripe.</summary>
public sealed class TakeEarlyWindow : MenuWindow
{
    readonly FactLine _back = new("deposits.back", ""), _lost = new("deposits.lost", "", Theme.Status.Danger);
    DepositHandler? _deposit;

    public TakeEarlyWindow() : base("deposits.early_title")
    {
        Content.Add([_back, _lost]);
        Footer.Add([new Spacer(), new Button("deposits.early") { OnClick = Take }, new Button("deposits.wait") { Kind = ButtonKind.Primary, OnClick = Back }]);
    }

    public void Ask(DepositHandler deposit)
    {
        _deposit = deposit;
        (_back.Value.Text, _lost.Value.Text) = ($"{deposit.Rate.Stake:N0}", $"{deposit.IncomeInTheEnd - deposit.Rate.Stake:N0}");
    }

    void Take()
    {
        _deposit?.PickUpEarly();
        Disable();
    }
}
