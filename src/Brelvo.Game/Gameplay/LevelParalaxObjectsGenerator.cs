namespace Brelvo.Game.Gameplay;

/// <summary>Strews rocks into the distance around a level. So far none.</summary>
public class LevelParalaxObjectsGenerator : Component
{
    public void Initialize() { }
}
