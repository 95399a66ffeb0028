namespace Brelvo.Game.Multiplayer;

/// <summary>Stands between the player and leaving a race that still counts.</summary>
public sealed class WindowDisconnect : Window
{
    readonly Label _costs = new() { Style = Theme.Type.Lead };

    public WindowDisconnect() : base("race.leave")
    {
        ActiveSelf = false;
        OnBack = Disable;
        Content.Add(_costs);
        Footer.Add(
        [
            new Button("race.leave_now") { Kind = ButtonKind.Danger, OnClick = () => OnLeave?.Invoke() }, new Spacer(),
            new Button("race.keep_racing") { Kind = ButtonKind.Primary, OnClick = Disable },
        ]);
    }

    public Action? OnLeave { get; init; }
    public bool IsActivated => ActiveSelf;

    public void Activate()
    {
        _costs.Key = MultiplayerController.Race is { HasFinished: true } ? "race.leave_finished"
            : MultiplayerController.LeavingCosts ? "race.leave_text" : "race.leave_free";
        _costs.Values = [RaceData.All.Room.LeaveLikes];
        SetLast(); // whatever has come to the same canvas since then, like the page of who is through
        Open();
    }

    public void Disable() => SetActive(false);
}
