using Brelvo.Engine.UI.Windows;
using Brelvo.Game.Hud.Indicators;
using Brelvo.Game.Hud.Pause;
using Brelvo.Game.Hud.Results;
using Brelvo.Game.Items;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Goals;
using Brelvo.Game.Multiplayer;
using Brelvo.Game.Multiplayer.Windows;
using Brelvo.Game.Rewards;

namespace Brelvo.Rooms.Interface.Windows;

/// <summary>What a race shows: always the same four people.</summary>
static class RaceScreens
{
    static SkinInfo Knife(int at) => Samples.Knives[at].Item;
    static SkinInfo Hands(int at) => Samples.Hands[at].Item;

    public static readonly IReadOnlyList<RacerView> Racers =
    [
        new("Mara", NetworkPlayerColor.LightBlue, true, 72.64f, 99.48f, 4, 1, IsReady: true, Knife: Knife(0), Hands: Hands(1), Roles: Role.You),
        new("Teodor", NetworkPlayerColor.Orange, false, 68.311f, 68.311f, 5, 3, true, true, false, Knife(9), Hands(4), Role.Premium),
        new("Juno", NetworkPlayerColor.Pink, false, 73.118f, 119.31f, 3, 2, IsReady: true, Knife: Knife(21), Hands: Hands(9)),
        new("Kestrel", NetworkPlayerColor.Green, false, 72.902f, 0, 4, 0, Knife: Knife(34), Hands: Hands(15), Roles: Role.Tester),
    ];

    static bool Ru => LocalizationManager.CURRENT_LANGUAGE_ID == LocalizationManager.Russian;
    static string Say(string en, string ru) => Ru ? ru : en;

    static List<ChatMessage> Lines() =>
    [
        new(null, Say("Now in the race: Kestrel", "В гонке появляется Kestrel")),
        new(Racers[2], Say("hi all, first time on this level", "всем привет, я тут впервые"), "18:02"),
        new(Racers[1], Say("stay left on stage 2, the right ramp is a trap", "на втором этапе держись левее, справа ловушка"), "18:02"),
        new(Racers[0], Say("thanks, lost three times there", "спасибо, три раза там упала"), "18:03"),
        new(Racers[1], Say("that last ramp is tight", "последняя рампа узкая"), "18:04"), new(Racers[2], Say("good run!", "красивый забег!"), "18:04"),
        new(null, Say("Race: Juno likes the run of Teodor!", "Гонка: Juno ставит лайк игроку Teodor!")),
        new(Racers[3], Say("save me a place up there", "займите мне место наверху"), "18:05"),
    ];

    public static void AddTo(Dictionary<string, Func<(Widget, bool)>> all)
    {
        all["race"] = () => (Display(), true);
        all["watch"] = () =>
        {
            var bar = new WatchBar { Place = new(Anchor.Bottom, 0, -Theme.Space.X8) };
            bar.Show(Racers[3], 4, 2, (Racers[1].Knife!, 2), (Racers[1].Hands!, 1));
            var ranking = Ranking();
            return (new Layer { Place = Anchor.Fill, Children = { bar, ranking, Clock() } }, false);
        };
        all["race-results"] = () =>
        {
            var page = new MultiplayerWinWindow();
            page.Show(LocalizationManager.GetLocalization("levels.surf_intermediate_1"), 1, 2480, 2);
            MultiplayerLevelBestTime.PlayerInformationCache[] finishers =
            [
                new("1", 1, "Teodor", 68.311f, 0, RaceData.Of(NetworkPlayerColor.Orange), true),
                new("2", 2, "Mara", 70, 0, RaceData.Of(NetworkPlayerColor.LightBlue), false),
                new("3", 3, "Kestrel", 71, 0, RaceData.Of(NetworkPlayerColor.Green), false),
            ];
            page.Rewards.UpdateRewardInfo([28, 11, 9, 7], 1, 3, finishers, new(RewardType.Likes, "1", 11, true), _ => { });
            page.Rewards.ShowRecord(68.311f, "Teodor", 10, null, _ => { });
            page.Rewards.MarkGoals(2);
            Fill(page.Racers, isOver: true);
            return (page, false);
        };
        all["race-finish"] = () =>
        {
            var run = Play.Run!;
            run.SetNewTimePassed(99.48f);
            MultiplayerLevelBestTime.Instance!.RemainingTime = 252;
            var pay = Scenes.Find<WinRewards>()!;
            pay.InitializeWinRewards(run);
            var page = new CompleteLevelBeforeTimer(Scenes.Find<GamePause>()!, pay);
            page.Activate(run, 104.2f);
            Fill(page.Racers, isOver: false);
            return (page, false);
        };
        all["chat"] = () => (Paused(), false);
    }

    // The last like comes a moment later than the others.
    static void Fill(RaceTable table, bool isOver)
    {
        RacerView[] racers =
        [
            Racers[1],
            Racers[0] with { IsDone = true, Time = 99.48f, Roles = [Role.Record] },
            Racers[3] with { IsDone = true, Time = 112.067f, Best = 107.9f, Roles = [] },
            Racers[2] with { HasLeft = isOver, Stage = 5, Time = isOver ? 0 : 101 },
        ];
        Show("1");
        table.Add(new WhileActive(life => life.Run(async end => { await MainThread.RealSeconds(2.6f, end); Show("1", "2"); })));

        void Show(params string[] first) => table.Show(
            [.. racers.Select((racer, i) => new RaceResult($"{i}", racer, i switch { 0 => first, 2 => ["3"], _ => [] }, isOver || i != 1, i != 1))]);
    }

    // In a race they stand where the times of the stages are else.
    static Column Ranking()
    {
        Scenes.Find<SpeedrunView>()?.Object.SetActive(false);
        var (ranking, figures) = (new RaceRanking(), new RaceFigures { Record = 68.311f });
        ranking.Show([Racers[1], Racers[0], Racers[3], Racers[2]], 4);
        figures.Update(2, 5);
        return new() { Place = new(Anchor.TopLeft, 32, 92), Gap = Theme.Space.X2, Children = { ranking, figures } };
    }

    static RaceClock Clock()
    {
        var clock = new RaceClock { Place = new(Anchor.Top, 246, 24) };
        clock.Show(347);
        return clock;
    }

    static Layer Display()
    {
        var chat = new ChatFeed { Place = new(Anchor.BottomLeft, 32, -104) };
        chat.Show(Lines());
        return new Layer { Place = Anchor.Fill, Children = { Ranking(), Clock(), chat } };
    }

    static Page Paused()
    {
        var page = new Page("pause.title") { Scrim = Theme.Scrim.Pause };
        var chat = new ChatBox { Height = 492 };
        chat.InRace.IsOn = true;
        var here = new RacersPanel();
        here.Show([Racers[1], Racers[0], Racers[3], Racers[2]], 347);
        page.Content.Add(new Row
        {
            Gap = Theme.Page.Gutter, Across = Align.Start, Place = Anchor.TopLeft,
            Children =
            {
                new Panel
                {
                    Width = Theme.Page.Columns(3), Padding = 9,
                    Children =
                    {
                        new Column
                        {
                            Gap = Theme.Space.X1,
                            Children =
                            {
                                Act("pause.resume", "play"),
                                Act("pause.restart", "restart"),
                                Act("pause.all_settings", "settings"),
                                Act("pause.leave", "exit"),
                            },
                        },
                    },
                },
                new Panel
                {
                    Width = Theme.Page.Columns(6),
                    Children =
                    {
                        new Column
                        {
                            Children =
                            {
                                new Row
                                {
                                    Padding = new(Theme.Space.X6 - 2, Theme.Space.X1, Theme.Space.X4, 0),
                                    Children = { new TabStrip("pause.settings", ChatBox.Title) { Index = 1 }, new Spacer(), chat.Corner },
                                },
                                new Divider(),
                                chat,
                            },
                        },
                    },
                },
                here,
            },
        });
        page.Hints.Add([new KeyHint("chat.send", Key.Enter), new KeyHint("pause.resume", Key.Escape, Key.PadEast)]);
        page.Add(new WhileActive(_ => { chat.Show(Lines()); chat.Field.Text = Say("see you at the port", "увидимся у порт"); }));
        return page;

        static ListRow Act(string text, string icon) => new(text) { Format = ButtonFormat.Large, Icon = icon, IconTone = Theme.Text.Primary };
    }
}
