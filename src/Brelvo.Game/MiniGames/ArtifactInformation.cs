using Brelvo.Game.Cases;
using Brelvo.Game.Gameplay.Buffs;

namespace Brelvo.Game.MiniGames;

public enum ArtifactType { Phantom, Compass }

/// <summary>An artifact of the laboratory: first its recipe is found, then it is made and works for good.</summary>
public class ArtifactInformation
{
    /// <summary>What the save holds: nothing is known of it, its recipe is known, it works.</summary>
    public const int Unknown = 0, Found = 1, Crafted = 2;

    public int ID { get; init; }
    public ArtifactType Type { get; init; }
    public string LocalizationId { get; init; } = "";
    public string LocalizationDescriptionId { get; init; } = "";
    public string Icon { get; init; } = "";
    /// <summary>The kind of case that a making costs, and how many.</summary>
    public string Case { get; init; } = "";
    public int CaseCountUpgradeCost { get; init; }
    public string[] Recipe { get; init; } = [];

    public string ItemName => LocalizationManager.GetLocalization(LocalizationId);
    public string LocalizationDescription => LocalizationManager.GetLocalization(LocalizationDescriptionId);
    public CaseInfo CaseCost => CasesData.AllCases.Find(c => c.Key == Case)!;
    public List<SkinDifficultyCraftType> CellDifficultiesLevel1 => SkinDifficultyCraftType.Read(Recipe);

    public int GetLevel() => SaveLaboratoryValues.ARTIFACTS_LEVEL.GetValueOrDefault(ID);
}
