namespace Brelvo.Game.MiniGames;

/// <summary>One upgrade of the clicker.</summary>
public class MiniGamesUpgradeInformation;
