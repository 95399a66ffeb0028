/*
 * Shows a chip whose text key and tone follow from the level type, so LevelType.Easy gives
 * selection.difficulty.Easy in the success tone.
 */
using Brelvo.Game.Level;

namespace Brelvo.Game.Menu.Selection;

/// <summary>Says in a word how hard a level is.</summary>
public sealed class DifficultyIcon : Layer
{
    static readonly Dictionary<LevelType, Tone> _difficultyIconsData = new()
    {
        [LevelType.Tutorial] = Theme.Status.Info, [LevelType.Easy] = Theme.Status.Success,
        [LevelType.Intermediate] = Theme.Status.Warning, [LevelType.Difficult] = Theme.Status.Danger,
    };

    readonly Chip _image = new("");

    public DifficultyIcon() => Add(_image);

    public void Initialize(LevelType levelType)
    {
        // A type missing from the table throws before the chip is touched, so its former word and
        // tone stay.
        if (!_difficultyIconsData.TryGetValue(levelType, out var tone)) throw new ArgumentException("Invalid difficulty icon");
        _image.Label.Key = $"selection.difficulty.{levelType}";
        _image.Tone = tone;
    }
}
