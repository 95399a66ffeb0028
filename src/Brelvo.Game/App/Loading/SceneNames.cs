namespace Brelvo.Game.App.Loading;

/// <summary>The scenes of the game, as they are asked for.</summary>
public static class SceneNames
{
    public const string Start = "Start Scene";
    public const string Menu = "Menu Scene";
    public const string Gameplay = "Gameplay Scene";
    public const string Exit = "Exit Scene";
}
