/*
 * Ties the shared course of GameplayTutorial to one bhop level; the ref lets the base class write
 * completion straight into the save.
 */
using Brelvo.Game.Level;

namespace Brelvo.Game.Hud.Tutorials;

/// <summary>Teaches to bounce from stone to stone.</summary>
public sealed class BhopTutorial : GameplayTutorial
{
    protected override LevelInformation.LevelBaseType LevelBase => LevelInformation.LevelBaseType.Bhop;
    protected override string LevelName => "Bhop Tutorial";
    protected override ref bool IsCompleted => ref SaveManager.BHOP_TUTORIAL_IS_COMPLETED;
}
