using Brelvo.Game.Hub.Look;

namespace Brelvo.Game.Hub.Zones;

/// <summary>A board with one of the player's figures. A star stands on it when there is no more to reach.</summary>
public sealed class PolygonStatsZone : PolygonZone
{
    readonly Column _figures = new() { Gap = 8, Place = Anchor.Center, Across = Align.Center };
    readonly SceneObject _star = HubThings.At(HubThings.Thing("star", () => BoardMesh.BuildStar()), new(0, BoardMesh.Foot + BoardMesh.Height + .95f, 0));

    public override bool AlwaysUpdate => Info.Shows == "time";
    public override void InitializeUnlocked() => UpdateState();

    public override void UpdateState()
    {
        var (figures, isComplete) = LevelStatsManager.Read(Info.Shows);
        _star.SetActive(isComplete);
        // A clock that runs only changes its text.
        if (_figures.Children.Count == figures.Length)
            for (int i = 0; i < figures.Length; i++) ((Label)_figures.Children[i].Children[1]).Text = figures[i].Text;
        else _figures.Children.Add(figures.Select(f => HubSigns.Figure(f.Icon, f.Text, isAlone: figures.Length == 1)));
    }

    protected override SceneObject Build()
    {
        var board = HubThings.Thing("board", BoardMesh.Build);
        board.Children.Add([HubSigns.OnBoard(_figures), _star]);
        return board;
    }
}
