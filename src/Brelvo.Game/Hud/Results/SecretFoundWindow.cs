using Brelvo.Game.Level;
using Brelvo.Game.Rewards;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation;

namespace Brelvo.Game.Hud.Results;

/// <summary>
/// What was found, or what a quest brings, lies there to be taken. The player may go on without what also waits elsewhere, as on the
/// level's card.
/// </summary>
public sealed class SecretFoundWindow : Window
{
    const float CellWidth = 136, CellHeight = 112, SignSize = 40;

    readonly IReadOnlyList<RewardValue> _rewards;
    readonly LevelInformation _levelInformation;
    readonly MenuLevelRewardView[] _rewardViews;
    readonly Button _goOn;
    readonly bool _isOnlyHere;

    /// <summary>Says what it was.</summary>
    public Label Remark { get; }

    /// <param name="rewards">The found one first, then what comes with it.</param>
    /// <param name="isOnlyHere">It waits nowhere else, so it is taken before the player goes on.</param>
    public SecretFoundWindow(
        string title, string icon, string remark, IReadOnlyList<RewardValue> rewards, LevelInformation level, bool isOnlyHere = false) : base(title)
    {
        (_rewards, _levelInformation, _isOnlyHere) = (rewards, level, isOnlyHere);
        _rewardViews =
        [
            .. rewards.Select(_ => new MenuLevelRewardView
            {
                Width = CellWidth, Height = CellHeight, Grow = 0, IsSmall = true, Threshold = "", Picture = RewardContent.Picture,
            }),
        ];
        _goOn = new Button("endless.go_on") { OnClick = GoOn };
        Remark = new(remark) { Style = Theme.Type.Lead, Tone = Theme.Text.Secondary, Grow = 1 };
        Content.Add(
        [
            new Row
            {
                Gap = Theme.Space.X4, Across = Align.Center,
                Children = { new Icon(icon) { Width = SignSize, Height = SignSize, Tone = Theme.Accent.Base }, Remark },
            },
            new Row { Gap = Theme.Space.X3, Pack = Align.Center, Children = { _rewardViews } },
        ]);
        Footer.Add([new Spacer(), _goOn]);
        (OnBack, OnClosed, HearsEscape) = (GoOn, Destroy, true);
        Add(new WhileActive(life => life.Listen(MenuEventsManager.OnMenuLevelRewardComplete, UpdateRewardStateAfterCollect)));
        UpdateRewardState();
    }

    void UpdateRewardState()
    {
        for (int i = 0; i < _rewards.Count; i++) _rewardViews[i].UpdateRewardView(_rewards[i], _levelInformation);
        _goOn.Kind = _rewards.All(r => r.IsRewardCompleted()) ? ButtonKind.Primary : ButtonKind.Secondary;
        var left = Array.Find(_rewardViews, view => view.CanCollect());
        FirstFocus = left;
        _goOn.Label!.Key = _isOnlyHere && left != null ? "cases.take_all" : "endless.go_on";
    }

    /// <summary>The focus goes on to what is left, at last to the way on.</summary>
    void UpdateRewardStateAfterCollect()
    {
        UpdateRewardState();
        LastFocus = null;
        Focus.Enter(this);
    }

    void GoOn()
    {
        var left = _isOnlyHere ? Array.FindAll(_rewardViews, view => view.CanCollect()) : [];
        foreach (var view in left) view.TakeReward();
        if (left.Length == 0) TeleportToSpawn();
    }

    /// <summary>The player goes on from where the stage begins.</summary>
    void TeleportToSpawn()
    {
        if (!Play.CanGoOn) return;
        GameEventsManager.CollectTeleportToSpawn();
        GameEventsManager.Resume();
        GameEventsManager.ContinueAfterSecretFound();
        Close();
        Sounds.Play("Transition");
    }
}
