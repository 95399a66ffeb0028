namespace Brelvo.Game.MiniGames;

/// <summary>An artifact of the laboratory.</summary>
public class ArtifactInformation;
