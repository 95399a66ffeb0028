namespace Brelvo.Game.MiniGames;

/// <summary>One upgrade bought with ascent levels.</summary>
public class AscentUpgrade : Component;
