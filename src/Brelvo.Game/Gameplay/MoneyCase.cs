namespace Brelvo.Game.Gameplay;

/// <summary>A case with coins or likes that stands in a stage.</summary>
public class MoneyCase : Component;
