namespace Brelvo.Game.Cases;

/// <summary>The numbers of buying and opening cases; the words are explained in their file.</summary>
public sealed record CaseTuning(double FreeCaseHours, int OpenMultipleCaseCount, int GenerateItemIdsCount, int OpenedBeforeRarest, CaseTuning.ReelTuning Reel)
{
    public sealed record ReelTuning(
        int Start, int NumberDropItem, float MinDurationScroll, float MaxDurationScroll, float DefaultDurationScroll, Ease ScrollEase, float MaxSpread,
        float SoundsIntervalMin, float SoundsIntervalMax, float SoundsSpeed, float Applause);

    static CaseTuning? _all;

    public static CaseTuning All => _all ??= DataFile.Read<CaseTuning>("cases/opening.jsonc");
}
