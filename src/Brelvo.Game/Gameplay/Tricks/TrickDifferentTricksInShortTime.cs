namespace Brelvo.Game.Gameplay.Tricks;

/// <summary>Does one trick after the other, each of another kind.</summary>
public sealed class TrickDifferentTricksInShortTime : Trick
{
    public int _countTricksForComplete;
    /// <summary>Seconds after which the chain is broken.</summary>
    public float _maxTimeWithoutNewTricks;

    readonly List<Trick> _trickList = [];
    int _currentCountTricks;
    float _time;

    protected override void OnEnable() => Listen(GameEventsManager.OnTrickComplete, Add);

    // Its own completion is announced like any other and begins the next list.
    void Add(Trick trick)
    {
        if (_trickList.Contains(trick)) return;
        _trickList.Add(trick);
        if (++_currentCountTricks < _countTricksForComplete) return;
        Credit();
        _time = 0;
        if (_trickList.Count > 0) _trickList.RemoveAt(0);
    }

    public override void UpdateTrickState()
    {
        _time += Clock.Delta;
        if (IsCompleted && _time > _maxTimeWithoutNewTricks) LoseTrick();
    }

    public override void LoseTrick()
    {
        base.LoseTrick();
        _currentCountTricks = 0;
        _trickList.Clear();
    }
}
