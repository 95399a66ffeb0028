namespace Brelvo.Game.MiniGames;

public enum ArtifactType { Phantom, Compass }

/// <summary>The artifacts that the player has found and switched on. There are none yet.</summary>
public class ArtifactsController : MonoSingleton<ArtifactsController>
{
    internal List<ArtifactType> ActiveArtifacts { get; } = [];

    public bool IsActiveArtifact(ArtifactType artifact) => ActiveArtifacts.Contains(artifact);
    public static ArtifactInformation? GetArtifactByID(int id) => null;
    public void UpdateState() { }
}
