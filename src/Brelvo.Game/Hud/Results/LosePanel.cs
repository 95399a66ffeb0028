/*
 * Builds the panel seen after a loss and reveals it in two steps. Describe fills in the texts and
 * progress from the level's present state, Show makes the panel visible with its buttons hidden
 * and dead, and the public ShowButtons brings them to life and takes the focus. The widgets are
 * built once in the constructor and refilled for a later loss, so Describe has to run again before
 * the panel is shown anew.
 */
using Brelvo.Game.Hud.Pause;
using Brelvo.Game.Level;
using Brelvo.Game.Menu.Loading;
using Brelvo.Game.Multiplayer;

namespace Brelvo.Game.Hud.Results;

/// <summary>How far the player came, a tip, and another try. The world behind stays bright: he wants to see what happened.</summary>
sealed class LosePanel : Layer, IFocusHolder
{
    const float Bottom = -40;

    readonly Label
        _attempt = new("lose.attempt", 1) { Tone = Theme.Text.Secondary },
        _percent = new() { Style = Theme.Type.NumeralLarge, Tone = Theme.Text.Secondary };
    readonly ProgressBar _progress = new();
    readonly TipsController _tipsController = new() { _includeOnlyGameplayTips = true, IsLine = true };
    readonly Panel _panel;
    readonly Row _buttons;
    readonly Button _checkpoint = new("lose.checkpoint")
    {
        OnClick = GameEventsManager.TeleportToCheckpoint,
        Content = { new KeyCaps(new PlayerActions().TeleportToCheckpoint.Keys) },
    };

    public LosePanel(GamePause pause)
    {
        var again = new Button("lose.try_again") { Kind = ButtonKind.Primary, MinWidth = 180, OnClick = pause.ResumeGame };
        // The caps are appended and then moved to the front by position. Index 1 is the caps only
        // while the button has exactly one child before them; giving it another child means
        // changing the index.
        again.Content.Add(new KeyCaps(Key.Space, Key.PadSouth));
        again.Content[1].SetFirst();
        FirstFocus = again;
        var restart = new Button("lose.restart") { Kind = ButtonKind.Ghost, OnClick = pause.RestartGame };
        var raceAgain = new Button("race.again") { Icon = "users", OnClick = LobbyController.RaceAgain };
        // Restart and raceAgain both sit in this row, but NextRace below keeps just one of them
        // active.
        _buttons = new Row
        {
            Height = Theme.Size.WindowFooter - Theme.Space.X2, Gap = Theme.Space.X2, Padding = new(Theme.Space.X4, 0),
            Children =
            {
                new Button("lose.menu") { Kind = ButtonKind.Ghost, OnClick = pause.OnBackToMenu },
                restart, raceAgain, new Spacer(), _checkpoint, again,
            },
        };
        _panel = new Panel
        {
            Place = new(Anchor.Bottom, 0, Bottom), Border = Theme.Line.Normal, Shadow = Theme.Shadow.Window,
            Children =
            {
                new Column
                {
                    Children =
                    {
                        new Column
                        {
                            Padding = Theme.Space.X6, Gap = Theme.Space.X3,
                            Children =
                            {
                                new Row
                                {
                                    Children =
                                    {
                                        new Column
                                        {
                                            Grow = 1,
                                            Children = { new Label("lose.title") { Style = Theme.Type.Heading }, _attempt },
                                        },
                                        _percent,
                                    },
                                },
                                _progress, _tipsController,
                            },
                        },
                        new Divider(), _buttons,
                    },
                },
            },
        };
        Add(_panel);
        Add(new Appearing { Moves = _panel });
        // Without a race, or while its time runs, restart is offered; at zero remaining time
        // raceAgain takes its place.
        Add(new NextRace(raceAgain, restart));
    }

    public Control? FirstFocus { get; }
    public Control? LastFocus { get; set; }

    /// <summary>As things stand at the moment of the loss.</summary>
    public void Describe(LevelController level)
    {
        var run = level.GetGameData();
        // A fraction, not a percentage: .426 is written as "43 %" below, while the bar takes .426
        // itself. It depends on where the player stands, so a call after he has been moved would
        // give another value.
        float part = run.GetStagePartDone(level.GetPlayerController().GetTransform().Position);
        _checkpoint.SetActive(level.IsActiveCheckpoint);
        _panel.Width = Theme.Page.Columns(level.IsActiveCheckpoint ? 8 : 6); // one more button needs its room
        _attempt.Key = run.GetCurrentStage() is { HasCustomSpawnPoint: true } ? "lose.attempt_behind" : "lose.attempt";
        // Counts from 1: with two losses on record for the stage the label says 3.
        _attempt.Values = [run.GetStageLoses() + 1];
        // In an endless run the lives matter more than the attempt. This replaces both key and
        // values, so it must stay after the two assignments above.
        if (EndlessLevelController.InstanceOrNone is { GameData: not null } rules)
            (_attempt.Key, _attempt.Values) = ("endless.lives_left", [rules.CurrentLivesCount]);
        _percent.Text = $"{part * 100:0} %";
        _progress.Value = part;
        _tipsController.InitializeRandomTip(run.GetLevelInformation());
    }

    public void Show()
    {
        // The buttons are faded out rather than deactivated, so their row stays in the panel and
        // they can't be pressed yet.
        SetActive(true);
        ShowButtons(false);
    }

    public void ShowButtons()
    {
        // The buttons must be interactable before the focus enters. Clearing LastFocus keeps a
        // button chosen after an earlier loss from being picked again, so that the focus starts at
        // "try again".
        ShowButtons(true);
        LastFocus = null;
        Focus.Enter(this);
    }

    void ShowButtons(bool shown) => (_buttons.Fade.Alpha, _buttons.Fade.Interactable) = (shown ? 1 : 0, shown);
}
