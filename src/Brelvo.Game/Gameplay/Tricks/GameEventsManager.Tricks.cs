/*
 * Announces tricks and their scores to the whole game: each method raises the event declared just
 * above it.
 */
using Brelvo.Game.Gameplay.Tricks;

namespace Brelvo.Game.Core;

/// <summary>Tricks and their score.</summary>
public static partial class GameEventsManager
{
    public static readonly GameEvent<int> OnUpdateTricksScore = new();
    public static void UpdateTricksScore(int score) => OnUpdateTricksScore.Raise(score);
    public static readonly GameEvent<int> OnUpdateComboTricksScore = new();
    public static void UpdateComboTricksScore(int score) => OnUpdateComboTricksScore.Raise(score);
    /// <summary>
    /// TrickDifferentTricksInShortTime builds its list from this one; a Trick by itself raises only
    /// its own OnComplete and OnContinueComplete.
    /// </summary>
    public static readonly GameEvent<Trick> OnTrickComplete = new();
    public static void TrickComplete(Trick trick) => OnTrickComplete.Raise(trick);
    public static readonly GameEvent<Trick> OnTrickContinueComplete = new();
    public static void TrickContinueComplete(Trick trick) => OnTrickContinueComplete.Raise(trick);
}
