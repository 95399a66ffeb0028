namespace Brelvo.Game.Multiplayer;

/// <summary>Stands between the player and leaving a race that still counts.</summary>
public sealed class WindowDisconnect : Window
{
    readonly Label _costs = new() { Style = Theme.Type.Lead };

    public WindowDisconnect() : base("race.leave")
    {
        ActiveSelf = false;
        (OnBack, HearsEscape) = (Disable, true);
        Content.Add(_costs);
        Footer.Add(
        [
            new Button("race.leave_now") { Kind = ButtonKind.Danger, OnClick = () => OnLeave?.Invoke() }, new Spacer(),
            new Button("race.keep_racing") { Kind = ButtonKind.Primary, OnClick = Disable },
        ]);
        Add(new WhileActive(life =>
        {
            Tell();
            life.Listen(MultiplayerEventsManager.OnUpdateLevelTimer, _ => Tell()); // the price may change while he thinks
        }));
    }

    public Action? OnLeave { get; init; }
    public bool IsActivated => ActiveSelf;

    public void Activate()
    {
        SetLast(); // whatever has come to the same canvas since then, like the page of who is through
        Open();
    }

    public void Disable() => SetActive(false);

    void Tell()
    {
        string costs = MultiplayerController.Race is { HasFinished: true } ? "race.leave_finished"
            : MultiplayerController.LeavingCosts ? "race.leave_text" : "race.leave_free";
        if (_costs.Key != costs) (_costs.Key, _costs.Values) = (costs, [RaceData.All.Room.LeaveLikes]);
    }
}
