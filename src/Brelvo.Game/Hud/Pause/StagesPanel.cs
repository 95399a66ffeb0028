/*
 * Shows one button per stage while the scene holds a teleporter that may be used. UpdateState
 * decides on that first, then builds the buttons once and sets them up anew at each call; a click
 * hands the stage's index to the teleporter.
 */
using Brelvo.Game.Level;
using Brelvo.Game.MiniGames.Laboratory;

namespace Brelvo.Game.Hud.Pause;

/// <summary>A button for each stage of the level, for who has researched how to jump there.</summary>
sealed class StagesPanel : Panel
{
    readonly Grid _buttons = new() { Columns = 5, Gap = Theme.Space.X1 };
    readonly Label _note = new() { IsNote = true };

    public StagesPanel()
    {
        Padding = Theme.Space.X4;
        Add(new Column
        {
            Gap = Theme.Space.X3,
            Children = { new Label("pause.stages") { Style = Theme.Type.Label }, _buttons, _note },
        });
    }

    public void UpdateState()
    {
        // Must come before the check of ActiveSelf below. No teleporter in the scene counts as not
        // allowed.
        SetActive(Scenes.Find<StagesTeleporter>() is { CanTeleport: true });
        if (!ActiveSelf || Play.Run is not { } run) return;
        bool isPassed = LevelsHandler.IsCompletedLevel(run.GetLevelInformation());
        _note.Key = isPassed ? "pause.stages_price" : "pause.stages_later";
        // Only fills an empty grid, so later calls keep the buttons and add no second set; 8
        // stages give indices 0 to 7.
        if (_buttons.Children.Count == 0) for (int i = 0; i < run.GetAllStagesCount(); i++) _buttons.Add(Stage());
        for (int i = 0; i < _buttons.Children.Count; i++) _buttons.Children[i].Get<IndexButton>()!.Initialize(i, isPassed);
    }

    static Button Stage()
    {
        var number = new Label { Style = Theme.Type.Label };
        var button = new Button { Content = { number } };
        var index = button.Add(new IndexButton { _button = button, _indexText = number });
        // Looks the teleporter up at the click, so the button holds on to none from an earlier
        // scene.
        index.OnClick.Add(stage => Scenes.Find<StagesTeleporter>()?.Teleport(stage));
        return button;
    }
}
