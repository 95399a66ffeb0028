namespace Brelvo.Game.Level.Navigation;

/// <summary>Plays the stages of a level in an order of chance and without an end.</summary>
public sealed class EndlessLevelNavigator : LevelNavigator
{
    const int QueueLength = 100, NoRepeatFor = 5;

    readonly List<int> _drawn = [];

    protected override void CreateLevel()
    {
        GameData.SetCompletedStagesCount(EndlessStart.Of(GameData.GetLevelInformation()));
        SetRandomStage();
        TransitNextStage();
    }

    protected override void NextStage()
    {
        if (!CountPassage()) return;
        SetRandomStage();
        TransitNextStage();
    }

    void SetRandomStage()
    {
        if (GameData.GetAllStagesCount() <= 1) Log.Error("Too little count stages in Infinity mode!");
        if (!GameData.CanNextStage(MinStageQueueForUnloadLength)) GenerateRandomStagesQueue();
    }

    /// <summary>Draws on where the queue ends. Each stage differs from the five before it, or from as many as a small level allows.</summary>
    void GenerateRandomStagesQueue()
    {
        int count = GameData.GetAllStagesCount();
        for (int i = 0; i < QueueLength; i++)
            _drawn.Add(Chance.Pick(Enumerable.Range(0, count).Except(_drawn.TakeLast(Math.Min(NoRepeatFor, count - 1))).ToArray()));
        GameData.SetStagesQueue([.. GameData.StagesLeft, .. _drawn.TakeLast(QueueLength)]);
    }
}
