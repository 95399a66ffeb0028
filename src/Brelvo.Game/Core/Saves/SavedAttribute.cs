namespace Brelvo.Game.Core.Saves;

/// <summary>The groups in which <see cref="SaveManager"/> writes its keys.</summary>
public enum SaveGroup { Defaults, Equipment, Shop, IAPs, Tutorial, Rewards, Gameplay, Statistics, Other }

/// <summary>How a static field lies in the save file, where its name and first value don't say it all.</summary>
[AttributeUsage(AttributeTargets.Field)]
sealed class SavedAttribute(SaveGroup group = default) : Attribute
{
    public SaveGroup Group => group;

    /// <summary>The key, when it is not the field's name.</summary>
    public string? Key { get; init; }
    /// <summary>The field whose value is the default.</summary>
    public string? DefaultFrom { get; init; }
    /// <summary>Missing in the file, it keeps the value it has.</summary>
    public bool KeepsValue { get; init; }
    /// <summary>Written, but every start and every restore begins with the default.</summary>
    public bool StartsAnew { get; init; }
}
