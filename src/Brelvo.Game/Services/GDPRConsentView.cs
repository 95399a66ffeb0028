namespace Brelvo.Game.Services;

/// <summary>Asks whether adverts may be personal.</summary>
public class GDPRConsentView
{
    public static readonly GameEvent OnConsentDialogClosed = new();
}
