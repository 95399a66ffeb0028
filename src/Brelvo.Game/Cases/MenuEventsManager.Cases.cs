/*
 * Carries news of cases and patterns between parts of the menu: each method raises the event
 * declared above it, and the listeners do the work.
 */
using Brelvo.Game.Cases;

namespace Brelvo.Game.Core;

/// <summary>Cases and platform patterns.</summary>
public static partial class MenuEventsManager
{
    /// <summary>
    /// CaseSaves writes the equipment when this is raised, so the changed favourites must be in the
    /// save data before.
    /// </summary>
    public static readonly GameEvent OnUpdateFavoritesCases = new();
    public static void UpdateFavoritesCases() => OnUpdateFavoritesCases.Raise();
    public static readonly GameEvent OnUpdateFavoritesPatterns = new();
    public static void UpdateFavoritesPatterns() => OnUpdateFavoritesPatterns.Raise();
    public static readonly GameEvent<int, Material> OnChangedPatternMaterialShaderSettings = new();
    public static void ChangePatternMaterialSettings(int itemID, Material newMaterial) => OnChangedPatternMaterialShaderSettings.Raise(itemID, newMaterial);
    public static readonly GameEvent<CaseInfo> OnClickOpenCaseWindow = new();
    /// <summary>
    /// CaseStore.OpenCaseWindow sets CurrentCaseInfo first and then calls this; a direct call
    /// leaves CurrentCaseInfo as it was.
    /// </summary>
    public static void OpenCaseWindow(CaseInfo caseInfo) => OnClickOpenCaseWindow.Raise(caseInfo);
    public static readonly GameEvent OnCaseOpenedAndItemCollected = new();
    public static void CaseOpenedAndItemCollected() => OnCaseOpenedAndItemCollected.Raise();
}
