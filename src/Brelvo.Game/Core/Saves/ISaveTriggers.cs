namespace Brelvo.Game.Core.Saves;

/// <summary>Says which events of a feature are worth a save. Every feature has one such class in its folder; the save controller finds it.</summary>
public interface ISaveTriggers
{
    void AddTo(SaveDataController saves);
}
