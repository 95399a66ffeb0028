/*
 * Keeps the list of artifacts that work, derived from the levels in the save. UpdateState rebuilds
 * it, and OnEnable ties that to the laboratory's OnUpgrade; until the first UpdateState the list
 * is empty. ReadRecipe writes to the save and leaves the list alone, since a found recipe
 * activates nothing.
 */
using Brelvo.Game.MiniGames.Laboratory;

namespace Brelvo.Game.MiniGames;

/// <summary>The artifacts, and which of them the player has made.</summary>
public class ArtifactsController : MonoSingleton<ArtifactsController>
{
    public static readonly GameEvent OnChangeActiveArtifacts = new();

    readonly List<ArtifactType> _activeArtifacts = [];
    bool _firstUpdate = true;

    public static readonly List<ArtifactInformation> AllArtifacts = DataFile.Read<List<ArtifactInformation>>("minigames/artifacts.jsonc");
    public static ArtifactInformation? GetArtifactByID(int id) => AllArtifacts.Find(a => a.ID == id);

    /// <summary>The player has found its recipe. Who knows it already keeps what he has.</summary>
    public static void ReadRecipe(ArtifactInformation artifact)
    {
        // An artifact without an entry in the save has level 0, Unknown, and gets its entry here;
        // levels 1 and 2 stay as they are.
        if (artifact.GetLevel() == ArtifactInformation.Unknown) SaveLaboratoryValues.ARTIFACTS_LEVEL[artifact.ID] = ArtifactInformation.Found;
    }

    public bool IsActiveArtifact(ArtifactType artifact) => _activeArtifacts.Contains(artifact);
    /// <summary>
    /// A copy, so a caller's array survives the next Clear.
    /// </summary>
    public ArtifactType[] GetActiveArtifacts() => [.. _activeArtifacts];

    public void UpdateState()
    {
        int before = _activeArtifacts.Count;
        _activeArtifacts.Clear();
        _activeArtifacts.AddRange(AllArtifacts.Where(a => a.GetLevel() > ArtifactInformation.Found).Select(a => a.Type));
        // The list is refilled before the event, so listeners already see the new state. The first
        // run only takes over what the save holds and stays silent.
        if (_activeArtifacts.Count != before && !_firstUpdate) OnChangeActiveArtifacts.Raise();
        _firstUpdate = false;
    }

    protected override void OnEnable() => Listen(ArtifactsLaboratoryController.OnUpgrade, UpdateState);
}
