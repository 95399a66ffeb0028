using Brelvo.Game.Level;
using Brelvo.Game.Rewards;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation;

namespace Brelvo.Game.Hud.Results;

/// <summary>
/// What was found, or what a quest brings, lies there to be taken. The player may go on without it: it also waits on the
/// level's card.
/// </summary>
public sealed class SecretFoundWindow : Window
{
    const float CellWidth = 136, CellHeight = 112, SignSize = 40;

    readonly IReadOnlyList<RewardValue> _rewards;
    readonly LevelInformation _levelInformation;
    readonly MenuLevelRewardView[] _rewardViews;
    readonly Button _goOn;

    /// <summary>Says what it was.</summary>
    public Label Remark { get; }

    /// <param name="rewards">The found one first, then what comes with it.</param>
    public SecretFoundWindow(string title, string icon, string remark, IReadOnlyList<RewardValue> rewards, LevelInformation level) : base(title)
    {
        (_rewards, _levelInformation) = (rewards, level);
        _rewardViews =
        [
            .. rewards.Select(_ => new MenuLevelRewardView
            {
                Width = CellWidth, Height = CellHeight, Grow = 0, IsSmall = true, Threshold = "", Picture = RewardContent.Picture,
            }),
        ];
        _goOn = new Button("endless.go_on") { OnClick = TeleportToSpawn };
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
        (OnBack, OnClosed, HearsEscape) = (TeleportToSpawn, Destroy, true);
        Add(new WhileActive(life => life.Listen(MenuEventsManager.OnMenuLevelRewardComplete, UpdateRewardStateAfterCollect)));
        UpdateRewardState();
    }

    void UpdateRewardState()
    {
        for (int i = 0; i < _rewards.Count; i++) _rewardViews[i].UpdateRewardView(_rewards[i], _levelInformation);
        _goOn.Kind = _rewards.All(r => r.IsRewardCompleted()) ? ButtonKind.Primary : ButtonKind.Secondary;
        FirstFocus = Array.Find(_rewardViews, view => view.CanCollect());
    }

    /// <summary>The focus goes on to what is left, at last to the way on.</summary>
    void UpdateRewardStateAfterCollect()
    {
        UpdateRewardState();
        LastFocus = null;
        Focus.Enter(this);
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
