using Brelvo.Game.Level;

namespace Brelvo.Tests;

public class LevelRunTests : PlayedLevel
{
    [Fact]
    public void A_level_is_played_through_its_gates_to_the_end()
    {
        int completions = 0;
        GameEventsManager.OnLevelComplete.Add(() => completions++);
        Play(Level(5));
        for (int i = 0; i < 5; i++)
        {
            Assert.Equal((LevelColors)i, Run.GetCurrentStage()!.StageColor);
            Assert.Equal(i == 4, Run.GetCurrentStage()!.IsFinishStage);
            PlayFor(1);
            PassGate();
        }
        Assert.Equal((5, 1, true), (SaveManager.STAGES_COMPLETED, completions, Gate.IsWin));
        Assert.Equal([7], SaveManager.COMPLETED_LEVELS);
        Assert.Empty(SaveManager.NOT_COMPLETED_LEVEL_STAGE_NUMBER_STATES);
        Assert.Equal(5, SaveManager.TIME_COMPLETED_STAGES.Keys.Count(k => k.StartsWith("Teststage")));
        Assert.Empty(Errors);
    }
}
