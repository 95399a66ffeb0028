using Brelvo.Game.Gameplay;
using Brelvo.Game.Player;

namespace Brelvo.Game.Level;

/// <summary>What is needed only of a level that is played or shown closely.</summary>
/// <param name="PlayerSettings">How the player moves there.</param>
/// <param name="BestResultDeveloperTimePosition">The designers' best run; empty while there is none.</param>
public sealed record DeepLevelInformation(LevelPlayerSettings PlayerSettings, List<GhostPlayer.GhostPlayerTimeState> BestResultDeveloperTimePosition);
