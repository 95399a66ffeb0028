/*
 * Shows two tabs: the prizes of a race by place, and the goals of its level. Initialize ties the
 * view to a RaceRewards, and each change of it rebuilds the prize rows from scratch.
 * UpdateRewardInfo has to run before ShowRecord, because it refills the column to which the
 * record's row is then appended. Both set Take anew to the button of the first row with something
 * to take, and after that the caller's callback is told.
 */
using Brelvo.Game.Level;
using Brelvo.Game.Multiplayer;
using Brelvo.Game.Multiplayer.Windows;
using Brelvo.Game.Rewards;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation;

namespace Brelvo.Game.Hud.Results;

/// <summary>What a race pays by place, and behind the second tab the level's goals.</summary>
sealed class WinMultiplayerRewardsView : Panel
{
    const int FewestPlaces = 3, LoosePlaces = 7;

    readonly Column _places = new() { Gap = Theme.Space.X1 };
    readonly Label _more = new() { IsNote = true };
    /// <summary>
    /// Hidden at first, because the places stand behind the first tab; the tab handler swaps them.
    /// </summary>
    readonly LevelAchievementsRewardController _goals = new() { MostInLine = 3, IsNarrow = true, ActiveSelf = false };
    readonly TabStrip _tabs;

    public WinMultiplayerRewardsView()
    {
        Width = Theme.Page.Columns(4);
        _tabs = new("race.by_place", "race.goals") { OnChange = i => { _places.SetActive(i == 0); _more.SetActive(i == 0); _goals.SetActive(i == 1); } };
        Add(new Column
        {
            Children =
            {
                new Row { Padding = new(Theme.Space.X3, 0), Height = 44, Children = { _tabs } },
                new Divider(),
                new Column { Padding = Theme.Space.X4, Gap = Theme.Space.X3, Children = { _places, _goals, _more } },
            },
        });
    }

    /// <summary>There while the player can take what his place pays.</summary>
    public Button? Take { get; private set; }

    /// <param name="changed">Something else is the thing to do now.</param>
    public void Initialize(RaceRewards rewards, LevelInformation level, Action changed)
    {
        _goals.Initialize(level);
        // The listeners live in a WhileActive, so a change made while the view is inactive is not
        // what they are meant for.
        Add(new WhileActive(life =>
        {
            life.Listen(rewards.OnChanged, Refresh);
            life.Listen(MenuEventsManager.OnMenuLevelRewardComplete, () => MarkGoals(level.ReadyRewards));
        }));
        // The listeners tell of changes to come, so the first state is filled in by hand.
        Refresh();
        MarkGoals(level.ReadyRewards);

        void Refresh()
        {
            // A race of two still lists three places, as far as the rewards have that many
            // entries; Take stops early at a shorter list.
            int places = Math.Max(MultiplayerLevelBestTime.Instance!.RacersCount, FewestPlaces);
            UpdateRewardInfo(
                [.. rewards.Likes.Take(places)], rewards.Place, MultiplayerController.GetPlayersCountForReward,
                MultiplayerLevelBestTime.Instance!.GetWinPlayersCache(), rewards.PlaceReward, rewards.Take);
            // A record time of 0 means no record row. The row comes after the refill above, which
            // would otherwise sweep it away.
            if (rewards.RecordTime > 0) ShowRecord(rewards.RecordTime, rewards.RecordName, rewards.RecordLikes, rewards.RecordReward, rewards.Take);
            // Told last, when Take already points to the right button.
            changed();
        }
    }

    /// <summary>So many of the level's goals wait to be taken.</summary>
    public void MarkGoals(int ready) => _tabs.Mark(1, ready > 0 ? ready : -1);

    /// <param name="likes">What each place pays in this race.</param>
    /// <param name="mine">The own place from 0; nothing when none pays.</param>
    /// <param name="needed">So many must finish.</param>
    /// <param name="finishers">The best first.</param>
    public void UpdateRewardInfo(
        IReadOnlyList<int> likes, int? mine, int needed, IReadOnlyList<MultiplayerLevelBestTime.PlayerInformationCache> finishers,
        RewardValue? reward, Action<RewardValue> take)
    {
        // Seven places keep the loose layout; from the eighth on, gaps and rows shrink so that the
        // list stays low.
        bool isTight = likes.Count > LoosePlaces;
        _places.Gap = isTight ? 2 : Theme.Space.X1;
        // Row i is place i + 1. The reward goes to the row whose index equals mine, and with mine
        // null no row matches. Places beyond the finishers get no name.
        _places.Refill(likes.Select((amount, i) => new PrizeRow(
            new Label { Text = $"{i + 1}", Style = Theme.Type.Numeral, Width = 32 },
            amount, i == mine ? reward : null, take, i < finishers.Count ? finishers[i] : null, isTight)));
        Take = FirstTake;
        int finished = finishers.Count;
        float factor = MultiplayerController.GetLikesWinRewardMultiplier(finished);
        // With 3 needed and 2 finished, the note says that 3 must finish. Once enough have, it
        // gives their number and the factor on the likes, such as "1.5".
        if (finished < needed) (_more.Key, _more.Values) = ("race.few", [needed]); else (_more.Key, _more.Values) = ("race.more", [finished, $"{factor:0.##}"]);
        // The note belongs to the first tab, and a factor of exactly 1 with enough finishers is
        // not worth a line.
        _more.SetActive(_tabs.Index == 0 && (finished < needed || factor != 1));
    }

    /// <summary>For the best time of all who were here.</summary>
    public void ShowRecord(float time, string name, int likes, RewardValue? reward, Action<RewardValue> take)
    {
        // It grows, so PrizeRow adds no spacer after it and the amount is still pushed to the end.
        var record = new Column
        {
            Grow = 1,
            Children =
            {
                new Label("race.record_time", AbbrevationUtility.Time(time)) { Style = Theme.Type.Label },
                new Label { Text = name, Style = Theme.Type.Caption, MostLines = 1 },
            },
        };
        // The initializer runs after the constructor and so replaces the height chosen there,
        // which would be too low for two lines of text when the reward isn't the player's.
        _places.Add(new PrizeRow(record, likes, reward, take) { Height = Theme.Size.ButtonLarge, Margin = new(0, Theme.Space.X2, 0, 0) });
        // Asked again, because the record's button may be the first one, if the place has nothing
        // left to take.
        Take = FirstTake;
    }

    /// <summary>
    /// Rows are searched in order, so a place's reward comes before the record's. Null once no row
    /// has a button.
    /// </summary>
    Button? FirstTake => _places.Children.OfType<PrizeRow>().FirstOrDefault(row => row.Take != null)?.Take;

    /// <summary>The player's own stands out; of the others one only wants to know.</summary>
    sealed class PrizeRow : Row
    {
        const float LowRow = 32, TightRow = 26;

        /// <summary>
        /// True while the reward is the player's and not yet taken; it decides on the button and
        /// the outline. It is read once in the constructor, so a taken reward shows after the rows
        /// are built anew.
        /// </summary>
        readonly bool _isMine;

        /// <param name="mine">The player's reward, if it is his.</param>
        /// <param name="winner">Whose place it is. Likes count more for owners of the pass.</param>
        public PrizeRow(
            Widget what, int likes, RewardValue? mine, Action<RewardValue> take, MultiplayerLevelBestTime.PlayerInformationCache? winner = null,
            bool isTight = false)
        {
            bool isMine = mine != null, isTaken = mine?.IsRewardCompleted() == true;
            _isMine = isMine && !isTaken;
            (Height, Padding, Gap) = (isMine ? Theme.Size.ButtonLarge : isTight ? TightRow : LowRow, new(Theme.Space.X4, 0, Theme.Space.X2, 0), Theme.Space.X3);
            Children.Add([what, new Amount(CurrencyType.Likes, likes)]);
            if (winner is { Vip: true }) Add(Role.Premium.Mark());
            // The name is left out of the player's own row, where the button or the check mark
            // needs the room. The growing label does the spacer's work.
            if (winner is { } other && !isMine)
                Add(new Label { Text = other.Name, Tone = other.Color, Style = Theme.Type.Caption, MostLines = 1, TextAlign = Align.End, Grow = 1 });
            else if (what.Grow == 0) Add(new Spacer());
            if (isMine && isTaken) Add(new Icon("check") { Tone = Theme.Status.Success, Margin = new(0, 0, Theme.Space.X2, 0) });
            // _isMine holds only if mine isn't null, so the handler can rely on it.
            if (_isMine) Add(Take = new Button("race.take") { Kind = ButtonKind.Primary, OnClick = () => take(mine!) });
            if (!isMine) Fade.Alpha = .55f;
        }

        /// <summary>
        /// Null in rows of others and in those already taken, which is how FirstTake passes over
        /// them.
        /// </summary>
        public Button? Take { get; }

        protected override void Paint(Painter painter)
        {
            painter.Box(new(default, Size), Theme.Surface.Card, Theme.Radius.Control);
            if (_isMine) painter.Outline(new(default, Size), Theme.Accent.Base, Theme.Stroke.Normal, Theme.Radius.Control);
        }
    }
}
