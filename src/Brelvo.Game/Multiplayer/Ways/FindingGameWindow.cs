/*
 * Shows a running search as one line per server, and lets the player stop it. The search calls
 * Begin with the action that cancels it, Show once the servers are known, Say for each answer, and
 * End when it is over. Going back only invokes that action; the window closes when the search
 * calls End.
 */
using Region = Brelvo.Network.Region;

namespace Brelvo.Game.Multiplayer.Ways;

/// <summary>How the search goes, server by server, and the way to stop it.</summary>
sealed class FindingGameWindow : MenuWindow
{
    readonly Label _what = new("races.asking") { Style = Theme.Type.Lead, Tone = Theme.Text.Secondary };
    readonly Column _servers = new() { Gap = Theme.Space.X2 };

    Action? _stop;

    public FindingGameWindow() : base("races.finding")
    {
        // Reads the field when it is invoked, so it stops whichever search called Begin last.
        OnBack = () => _stop?.Invoke();
        Content.Add([_what, _servers]);
        Footer.Add([new Spacer(), new Button("races.stop") { Icon = "close", OnClick = Back }]);
    }

    public void Begin(Action stop)
    {
        (_stop, _what.Key) = (stop, "races.asking");
        _servers.Refill();
    }

    public void End()
    {
        // The search disposes its token source soon after End, so its Cancel must not stay
        // reachable from here.
        _stop = null;
        Disable();
    }

    public void Show(IEnumerable<Region> servers)
    {
        _what.Key = "races.looking";
        // The order given here is the index that Say expects.
        _servers.Refill(servers.Select(server => new Line(server)));
    }

    /// <param name="answer">By its key.</param>
    public void Say(int server, string answer, Tone tone, params object[] values) => ((Line)_servers.Children[server]).Say(answer, tone, values);

    sealed class Line : Row
    {
        readonly Label _answer = new() { Style = Theme.Type.Label };

        public Line(Region server)
        {
            (Gap, MinHeight) = (Theme.Space.X3, Theme.Size.Choice);
            var name = server.IsLocal ? new Label("races.near") : new Label { Text = server.Code.ToUpperInvariant() };
            (name.Style, name.Grow) = (Theme.Type.LeadStrong, 1);
            Children.Add(
            [
                new Icon("globe") { IsSmall = true, Tone = Theme.Text.Secondary }, name, new Label("races.ping", server.Ping) { IsNote = true }, _answer,
            ]);
        }

        public void Say(string answer, Tone tone, object[] values) => (_answer.Key, _answer.Values, _answer.Tone) = (answer, values, tone);
    }
}
