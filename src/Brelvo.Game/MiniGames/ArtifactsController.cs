namespace Brelvo.Game.MiniGames;

/// <summary>The artifacts that the player has found and switched on. There are none yet.</summary>
public class ArtifactsController : MonoSingleton<ArtifactsController>
{
    public static ArtifactInformation? GetArtifactByID(int id) => null;
    public void UpdateState() { }
}
