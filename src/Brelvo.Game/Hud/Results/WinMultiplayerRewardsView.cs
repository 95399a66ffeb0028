using Brelvo.Game.Level;
using Brelvo.Game.Multiplayer;
using Brelvo.Game.Rewards;

namespace Brelvo.Game.Hud.Results;

/// <summary>What a race pays by place, and behind the second tab the level's goals.</summary>
sealed class WinMultiplayerRewardsView : Panel
{
    const int FewestPlaces = 3;

    readonly Column _places = new() { Gap = Theme.Space.X1 };
    readonly Label _more = new() { IsNote = true };
    readonly LevelAchievementsRewardController _goals = new() { MostInLine = 2, IsNarrow = true, ActiveSelf = false };
    readonly TabStrip _tabs;

    public WinMultiplayerRewardsView()
    {
        Width = Theme.Page.Columns(4);
        _tabs = new("race.by_place", "race.goals") { OnChange = i => { _places.SetActive(i == 0); _more.SetActive(i == 0); _goals.SetActive(i == 1); } };
        Add(new Column { Children = { new Row { Padding = new(Theme.Space.X3, 0), Height = 44, Children = { _tabs } }, new Divider(), new Column { Padding = Theme.Space.X4, Gap = Theme.Space.X3, Children = { _places, _goals, _more } } } });
    }

    /// <summary>There while the player can take what his place pays.</summary>
    public Button? Take { get; private set; }

    /// <param name="changed">Something else is the thing to do now.</param>
    public void Initialize(RaceRewards rewards, LevelInformation level, Action changed)
    {
        _goals.Initialize(level);
        Add(new WhileActive(life =>
        {
            life.Listen(rewards.OnChanged, Refresh);
            life.Listen(MenuEventsManager.OnMenuLevelRewardComplete, () => MarkGoals(level.ReadyRewards));
        }));
        Refresh();
        MarkGoals(level.ReadyRewards);

        void Refresh()
        {
            int finished = MultiplayerLevelBestTime.Instance!.GetWinPlayersCache().Count;
            UpdateRewardInfo([.. rewards.Likes.Take(Math.Max(MultiplayerLevelBestTime.Instance!.Everybody.Count, FewestPlaces))], rewards.Place, rewards.IsTaken, MultiplayerController.Instance!.MinPlayersForStartGame, finished, rewards.Take);
            changed();
        }
    }

    /// <summary>So many of the level's goals wait to be taken.</summary>
    public void MarkGoals(int ready) => _tabs.Mark(1, ready > 0 ? ready : -1);

    /// <param name="likes">What each place pays in this race.</param>
    /// <param name="mine">The own place from 0; nothing when none pays.</param>
    public void UpdateRewardInfo(IReadOnlyList<int> likes, int? mine, bool isTaken, int needed, int finished, Action take)
    {
        var rows = likes.Select((amount, i) => new PlaceRow(i + 1, amount, i == mine, isTaken, take)).ToList();
        _places.Refill(rows);
        Take = rows.Find(row => row.Take != null)?.Take;
        float factor = MultiplayerController.GetLikesWinRewardMultiplier(finished);
        if (finished < needed) (_more.Key, _more.Values) = ("race.few", [needed]); else (_more.Key, _more.Values) = ("race.more", [finished, $"{factor:0.##}"]);
        _more.SetActive(_tabs.Index == 0 && (finished < needed || factor != 1));
    }

    /// <summary>The own place stands out; of the others one only wants to know.</summary>
    sealed class PlaceRow : Row
    {
        const float LowRow = 32;

        readonly bool _isMine;

        public PlaceRow(int place, int likes, bool isMine, bool isTaken, Action take)
        {
            _isMine = isMine && !isTaken;
            (Height, Padding, Gap) = (isMine ? Theme.Size.ButtonLarge : LowRow, new(Theme.Space.X4, 0, Theme.Space.X2, 0), Theme.Space.X6);
            Children.Add([new Label { Text = $"{place}", Style = Theme.Type.Numeral, Width = 26 }, new Amount(CurrencyType.Likes, likes), new Spacer()]);
            if (isMine && isTaken) Add(new Icon("check") { Tone = Theme.Status.Success, Margin = new(0, 0, Theme.Space.X2, 0) });
            if (_isMine) Add(Take = new Button("race.take") { Kind = ButtonKind.Primary, OnClick = take });
            if (!isMine) Fade.Alpha = .55f;
        }

        public Button? Take { get; }

        protected override void Paint(Painter painter)
        {
            painter.Box(new(default, Size), Theme.Surface.Card, Theme.Radius.Control);
            if (_isMine) painter.Outline(new(default, Size), Theme.Accent.Base, Theme.Stroke.Normal, Theme.Radius.Control);
        }
    }
}
