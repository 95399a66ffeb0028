using Brelvo.Game.Level;

namespace Brelvo.Game.Menu.Selection;

/// <summary>
/// Where an endless run begins: at its first stage or at a later one that was reached before. Where the premium pass is sold, it takes
/// the pass.
/// </summary>
public sealed class EndlessStartStageChoose : Layer
{
    static readonly int[] Stages = DataFile.Read<int[]>("levels/endless-starts.jsonc");

    // Who has passed ten begins with the eleventh.
    readonly Segments _toggleList = new(Stages.Select(passed => new Label { Text = $"{passed + 1}" }));
    LevelInformation _levelInformation = null!;

    public EndlessStartStageChoose()
    {
        Add(_toggleList);
        _toggleList.OnChange = i => SetStartStage(Stages[i]);
    }

    public Action? OnChangedToggle { get; set; }

    public void Initialize(LevelInformation level)
    {
        _levelInformation = level;
        int record = DebugParameters.NeedsPass ? 0 : LevelsHandler.GetRecordStagesEndlessLevel(level.LevelName);
        _toggleList.Open = Stages.Count(stage => stage <= record);
        _toggleList.Index = Math.Max(Array.IndexOf(Stages, EndlessStart.Of(level)), 0);
    }

    public void SetStartStage(int stage)
    {
        SaveManager.ENDLESS_LEVELS_START_STAGE[_levelInformation.LevelName] = stage;
        MenuEventsManager.ChangeStartStage();
        OnChangedToggle?.Invoke();
    }
}
