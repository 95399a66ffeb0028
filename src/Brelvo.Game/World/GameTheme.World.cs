/*
 * Adds the case tones to the theme and lets its accent follow the stage.
 */
using Brelvo.Game.World;

namespace Brelvo.Game.App.Widgets;

/// <summary>Stages and cases.</summary>
public static partial class GameTheme
{
    sealed partial record Data
    {
        /// <summary>
        /// Indexed by the number of a MoneyCaseType, so the order must match.
        /// </summary>
        public required Tone[] Cases { get; init; }
    }

    public static Tone Of(MoneyCaseType moneyCase) => All.Cases[(int)moneyCase];

    /// <summary>The whole interface takes the stage's colour.</summary>
    public static void FollowStage(LevelColors stage)
    {
        // None leaves the accent as it is.
        if (stage != LevelColors.None) Theme.TurnAccent(StagePalette.Of(stage).Accent, StagePalette.Of(stage).AccentBright);
    }
}
