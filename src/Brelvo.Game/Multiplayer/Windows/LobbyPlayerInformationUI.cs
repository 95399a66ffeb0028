/*
 * Builds one row of the lobby's list in its constructor; afterwards Show changes the label of its
 * state, beginning with the one the racer came with.
 */
namespace Brelvo.Game.Multiplayer.Windows;

/// <summary>Somebody in the lobby: who he is, what he wears, whether he is ready, and the way to his room.</summary>
sealed class LobbyPlayerInformationUI : RacerRow
{
    const float RowHeight = 56, StateWidth = 84;

    readonly Label _state = new() { Style = Theme.Type.Label, Width = StateWidth, TextAlign = Align.End };

    public LobbyPlayerInformationUI(RacerView racer, int index, Action view) : base(racer, index, RowHeight)
    {
        // A best time of 1 second or less counts as none.
        var best = racer.Best > 1 ? new Label("lobby.best_today", AbbrevationUtility.Time(racer.Best)) : new Label("lobby.no_best");
        var look = new Button { Kind = ButtonKind.Ghost, Format = ButtonFormat.Small, Icon = "eye", OnClick = view };
        // One's own row offers no visit: the button turns invisible but remains a child of the
        // row.
        if (racer.IsMe) (look.Fade.Alpha, look.Interactable) = (0, false);
        Children.Add([new Band(racer.Color), NameOf(racer, best)]);
        Wear(racer);
        Children.Add([_state, look]);
        Show(racer.IsReady, false);
    }

    public void Show(bool isReady, bool isInGame)
    {
        string state = isInGame ? "lobby.racing" : isReady ? "lobby.ready" : "lobby.not_ready";
        // Text and tone are written when the key changes, so repeated calls cost little. Racing
        // outranks being ready.
        if (_state.Key != state) (_state.Key, _state.Tone) = (state, isInGame ? Theme.Accent.Bright : isReady ? Theme.Status.Success : Theme.Text.Disabled);
    }
}
