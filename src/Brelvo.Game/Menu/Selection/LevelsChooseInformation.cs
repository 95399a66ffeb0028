using Brelvo.Game.Level;

namespace Brelvo.Game.Menu.Selection;

/// <summary>The levels that are chosen from together, in the order in which they are shown.</summary>
public sealed record LevelsChooseInformation(
    LevelInformation.LevelGameplay LevelGameplay, LevelInformation.LevelBaseType LevelBase, LevelMode Mode, IReadOnlyList<LevelInformation> Levels);
