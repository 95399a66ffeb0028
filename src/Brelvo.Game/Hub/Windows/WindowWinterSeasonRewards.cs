/*
 * Shows two timed winter challenges with their rewards and the level of the tree. While the window
 * is active, a claimed reward or earned currency makes it read the tree level and pass it to both
 * cards. A card keeps no progress: it compares a lifetime counter with the value saved at its
 * start, and takes the time left from a stamp under the same key. Start writes both anew, which
 * begins another run.
 */
using Brelvo.Game.Hub.Managers;
using Brelvo.Game.Rewards;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation;

namespace Brelvo.Game.Hub.Windows;

/// <summary>The two challenges of the winter. Each runs for some days from when the player starts it, and can be run again.</summary>
public sealed class WindowWinterSeasonRewards : Window
{
    /// <summary>
    /// PolygonUI compares the name of an entered trigger with this to open the window.
    /// </summary>
    public const string Trigger = "WinterSeasonRewards";

    readonly Label _tree = new() { Style = Theme.Type.Label };
    readonly Rail _treeRail = new(HubZones.All.Winter.Tree.Length) { Width = 120, Tone = Theme.Status.Success };
    /// <summary>
    /// The key ties together the stamp, the start value and the reward ids in the save, so changing
    /// one loses the running challenge. The counters are functions so that they are read at each
    /// update and not once here.
    /// </summary>
    readonly Card[] _cards =
    [
        new("new_year1", "hub.winter_coins", HubZones.All.Winter.Coins, () => SaveManager.RECEIVED_MONEY_FOR_ALL_TIME),
        new("new_year2", "hub.winter_cases", HubZones.All.Winter.Cases, () => SaveManager.CASES_OPENED_ANCIENT_PLUS),
    ];

    public WindowWinterSeasonRewards() : base("hub.winter")
    {
        Extent = Theme.Size.WindowLarge;
        Content.Add(
        [
            new Row { Gap = Theme.Space.X3, Children = { new Label("hub.winter_text") { Tone = Theme.Text.Secondary, Grow = 1 }, _tree, _treeRail } },
            new Row { Gap = Theme.Space.X6, Across = Align.Stretch, Children = { _cards[0], new Divider(), _cards[1] } },
        ]);
        // The listeners are tied to the time the window is active, and the direct call fills it
        // before the first event comes.
        Add(new WhileActive(life =>
        {
            life.Listen(MenuEventsManager.OnMenuLevelRewardComplete, UpdateStateSeasonRewards);
            life.Listen(CurrencyWallet.OnEarnCurrency, (_, _) => UpdateStateSeasonRewards());
            UpdateStateSeasonRewards();
        }));
    }

    void UpdateStateSeasonRewards()
    {
        // Read once, so that the text, the rail and both cards speak of the same level.
        int tree = PolygonSeasonsManager.TreeLevel;
        (_tree.Key, _tree.Values, _treeRail.Lit) = ("hub.tree", [tree, HubZones.All.Winter.Tree.Length], tree);
        foreach (var card in _cards) card.Update(tree);
    }

    /// <summary>One challenge: how long it still runs, how far it is, and what it brings.</summary>
    sealed class Card : Column
    {
        const int Hour = 3600, DurationParts = 2;

        readonly string _key;
        readonly HubZones.SeasonChallenge _plan;
        readonly Func<double> _counter;
        readonly Button _start;
        readonly Label _leftText = new("hub.left", ""), _progressText = new() { Style = Theme.Type.Label };
        readonly ProgressBar _progress = new() { Grow = 1 };
        /// <summary>
        /// In the order of the plan's rewards: Update and Start pair them by index.
        /// </summary>
        readonly List<(RewardValue Reward, MenuLevelRewardView View)> _rewards;

        public Card(string key, string name, HubZones.SeasonChallenge plan, Func<double> counter)
        {
            (_key, _plan, _counter, Grow, Gap) = (key, plan, counter, 1, Theme.Space.X3);
            _start = new Button("hub.start", Duration(plan.Hours * Hour)) { Kind = ButtonKind.Primary, Format = ButtonFormat.Small, OnClick = Start };
            // The ids are built from the key, which is why it is assigned before this. The first
            // reward of "new_year1" is "new_year1_0".
            _rewards = [.. plan.Rewards.Select((gift, i) => (gift.Reward(RewardId(i)), new MenuLevelRewardView(isGoal: false) { Threshold = "" }))];
            var cells = new Grid { Columns = 2, Gap = Theme.Space.X2 };
            cells.Children.Add(_rewards.Select(r => r.View));
            Children.Add(
            [
                new Row
                {
                    Gap = Theme.Space.X2, MinHeight = Theme.Size.ButtonSmall,
                    Children =
                    {
                        new Label(name, plan.Target) { Style = Theme.Type.LeadStrong, Grow = 1, MostLines = 2 },
                        _leftText,
                        _start,
                    },
                },
                new Row { Gap = Theme.Space.X3, Children = { _progress, _progressText } },
                cells,
            ]);
        }

        /// <summary>
        /// Seconds still to run. Never started gives 0 and a run that is over 0 or less, so above 0
        /// means running: 72 hours are 259,200 seconds, and 252,000 seconds after the start 7,200
        /// are left.
        /// </summary>
        double Left => Stamps.Since(_key) is { } since ? _plan.Hours * Hour - since : 0;
        string RewardId(int reward) => $"{_key}_{reward}";
        static string Duration(double seconds) => AbbrevationUtility.FormatDuration((long)seconds, DurationParts);

        public void Update(int tree)
        {
            bool runs = Left > 0;
            // Only what was gained since the start counts, and no more than the target: started at
            // 1,000 and now at 1,600 is 600, shown as 500 if that is the target. A key without a
            // start value counts from 0, and a challenge that isn't running shows 0.
            int progress = runs ? (int)Math.Min(_counter() - SavePolygonValues.START_QUEST_VALUES.GetValueOrDefault(_key), _plan.Target) : 0;
            // From 0 to 100, as the thresholds of the rewards are percents too; the bar below
            // takes the same value as a share. 300 of 1,200 gives 25 and a bar of .25.
            float percent = 100f * progress / _plan.Target;
            _start.SetActive(!runs);
            _leftText.SetActive(runs);
            _leftText.Values = [Duration(Left)];
            _progress.Value = percent / 100;
            _progressText.Text = $"{progress:N0} / {_plan.Target:N0}";
            for (int i = 0; i < _rewards.Count; i++)
            {
                var (gift, (reward, view)) = (_plan.Rewards[i], _rewards[i]);
                view.UpdateRewardViewForFree(reward);
                // Takes a running challenge, the threshold reached and a tree grown far enough.
                // Once the time is over, a reward that wasn't taken can't be pressed any more.
                view.SetInteractive(runs && percent >= gift.At && tree >= gift.Tree);
                // Turns the percent into the units of the counter, so it can be compared with the
                // progress text above.
                view.Goal.Text = $"{(long)(gift.At / 100 * _plan.Target):N0}";
                // Stays empty once the tree is high enough, whatever the progress.
                view.Condition = tree < gift.Tree ? string.Format(LocalizationManager.GetLocalization("hub.tree"), tree, gift.Tree) : "";
            }
        }

        /// <summary>What it brought the last time can be had again.</summary>
        void Start()
        {
            // Stamp and start value are written before Update reads them, so the card shows the
            // full time and a progress of 0 at once.
            Stamps.Set(_key);
            SavePolygonValues.START_QUEST_VALUES[_key] = _counter();
            // Builds the same ids as the constructor, or the marks of the last run would stay.
            for (int i = 0; i < _rewards.Count; i++) SaveManager.COMPLETED_REWARDS_MENU_LEVELS.Remove(RewardId(i));
            Sounds.Play("Resume game");
            Update(PolygonSeasonsManager.TreeLevel);
        }
    }
}
