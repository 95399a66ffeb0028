/*
 * Counts stage changes without a loss and calls Credit at each one where the count has reached the
 * minimum.
 */
using Brelvo.Game.Player;

namespace Brelvo.Game.Gameplay.Tricks;

/// <summary>Passes stages without a loss.</summary>
public sealed class TrickWithoutLose : Trick
{
    public int _minStagesWithoutLose;
    /// <summary>Each further stage of a series is worth so much more.</summary>
    public int _pointsIncomeForSeriesWithoutLose;

    int _stagesWithoutLose;
    bool _loseOnStage;

    public override int GetContinueCompletePoints() =>
        base.GetContinueCompletePoints() + _pointsIncomeForSeriesWithoutLose * (_stagesWithoutLose - _minStagesWithoutLose);

    public override void Initialize(PlayerController playerController)
    {
        base.Initialize(playerController);
        // Starting at the minimum makes the first clean stage change credit at once, with one
        // share of series income.
        _stagesWithoutLose = _minStagesWithoutLose;
        Listen(GameEventsManager.OnBeforeNextStageInitialized, PassStage);
    }

    void PassStage()
    {
        // The stage change after a loss only clears the flag: with a minimum of 3, three more must
        // follow before Credit runs.
        if (_loseOnStage) _loseOnStage = false; else _stagesWithoutLose++;
        if (_stagesWithoutLose >= _minStagesWithoutLose) Credit();
    }

    public override void LoseTrick()
    {
        base.LoseTrick();
        (_loseOnStage, _stagesWithoutLose) = (true, 0);
    }
}
