namespace Brelvo.Game.MiniGames;

/// <summary>The laboratory's bench for artifacts.</summary>
public class ArtifactsLaboratoryController
{
    public static readonly GameEvent OnUpgrade = new();
}
