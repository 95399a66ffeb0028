using Brelvo.Game.Level;
using Brelvo.Game.World;

namespace Brelvo.Game.Hud.Indicators;

/// <summary>Lets the rail that it sits on show the stages of the level in their colours, and how far the player is in the one of now.</summary>
public sealed class LevelProgressBar : Component
{
    StageRail Rail => (StageRail)Object;
    LevelGameData? _levelGameData;

    protected override void OnEnable()
    {
        Listen(GameEventsManager.OnLevelDataInitialized, Initialize);
        if (Play.Level is { } level) Initialize(level.GetGameData());
    }

    public void Initialize(LevelGameData levelGameData)
    {
        _levelGameData = levelGameData;
        // An endless level has no end to show.
        Rail.Marks = levelGameData.GetLevelMode() == LevelMode.Endless ? []
            : [
                .. Enumerable.Range(0, levelGameData.GetAllStagesCount())
                    .Select(i => new Tone(StagePalette.Of(levelGameData.GetCachedStageByIndex(i).StageColor).Accent))];
    }

    protected override void OnUpdate()
    {
        if (Rail.Marks.Count == 0 || _levelGameData is not { } run || Play.Level is not { } level) return;
        Rail.Now = run.GetCompletedStages() + run.GetStagePartDone(level.GetPlayerController().GetTransform().Position);
    }
}
