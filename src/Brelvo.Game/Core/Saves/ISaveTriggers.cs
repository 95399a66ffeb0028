namespace Brelvo.Game.Core.Saves;

/// <summary>Says which events of a feature are worth a save. Every feature has one such class in its folder; the save controller finds it.</summary>
public interface ISaveTriggers
{
    void AddTo(SaveDataController saves);
}

/// <summary>
/// A feature that keeps nothing in the scenes: in each of them it is told first that the save is there, and puts its own part in
/// order. The save manager finds it.
/// </summary>
public interface ISaveReader
{
    void Read();
}
