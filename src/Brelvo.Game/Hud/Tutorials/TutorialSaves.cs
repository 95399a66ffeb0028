/*
 * Has the tutorial progress saved whenever a gameplay tutorial reports its completion.
 */
namespace Brelvo.Game.Hud.Tutorials;

sealed class TutorialSaves : ISaveTriggers
{
    public void AddTo(SaveDataController saves)
    {
        saves.Listen(GameplayTutorial.OnTutorialComplete, _ => saves.SaveTutorial());
    }
}
