namespace Brelvo.Game.Cases;

/// <summary>One kind of case.</summary>
public class CaseInfo;
