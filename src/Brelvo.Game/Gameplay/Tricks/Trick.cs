using Brelvo.Game.Player;

namespace Brelvo.Game.Gameplay.Tricks;

/// <summary>
/// A rule that watches how the player moves. Whoever meets it has done the trick; as long as he goes on without breaking it,
/// each further success continues the chain. What designers set stands in data/player/tricks.jsonc.
/// </summary>
public abstract class Trick : Component
{
    /// <summary>Key of its name.</summary>
    public string _translateName = "";
    public int _pointsForCompletion, _pointsForContinueComplete;
    /// <summary>From so many successes in a row on its title shines; 0 for never.</summary>
    public int _megaComboCount;

    public readonly GameEvent<Trick> OnComplete = new(), OnContinueComplete = new();

    private protected PlayerController Controller { get; private set; } = null!;
    /// <summary>Done, and the chain still goes on.</summary>
    private protected bool IsCompleted { get; private set; }

    /// <summary>Of the whole chain.</summary>
    public int CurrentComboPoints { get; private set; }
    public int CurrentComboCount { get; private set; }
    public bool IsMegaCombo => _megaComboCount > 0 && CurrentComboCount >= _megaComboCount;

    private protected float Speed => Controller.movementValues.metersPerSecond;

    public string GetTranslateName() => LocalizationManager.GetLocalization(_translateName);
    public int GetCompletePoints() => _pointsForCompletion;
    public virtual int GetContinueCompletePoints() => _pointsForContinueComplete;

    public virtual void Initialize(PlayerController playerController)
    {
        Controller = playerController;
        Listen(GameEventsManager.OnLose, LoseTrick);
        Listen(GameEventsManager.OnSkippedStageWithAds, LoseTrick);
        Listen(GameEventsManager.OnRestart, LoseTrick);
    }

    /// <summary>Called in every frame of play.</summary>
    public virtual void UpdateTrickState() { }

    /// <summary>Breaks the chain.</summary>
    public virtual void LoseTrick() => IsCompleted = false;

    private protected void Credit() { if (IsCompleted) ContinueCompleteTrick(); else CompleteTrick(); }

    // What the rule has counted begins anew, so that a chain has to be earned like its beginning.
    private protected void CompleteTrick()
    {
        LoseTrick();
        (CurrentComboCount, CurrentComboPoints) = (1, GetCompletePoints());
        OnComplete.Raise(this);
        IsCompleted = true;
    }

    private protected void ContinueCompleteTrick()
    {
        CurrentComboCount++;
        CurrentComboPoints += GetContinueCompletePoints();
        OnContinueComplete.Raise(this);
    }
}
