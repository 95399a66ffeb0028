namespace Brelvo.Game.Gameplay.Secrets;

sealed class SecretSaves : ISaveTriggers
{
    // Whoever leaves before he has taken the reward finds it on the level's card.
    public void AddTo(SaveDataController saves) => saves.Listen(GameEventsManager.OnFirstSecretCollected, _ => SaveDataController.SaveMainGameplay());
}
