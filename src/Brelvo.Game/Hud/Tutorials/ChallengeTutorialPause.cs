namespace Brelvo.Game.Hud.Tutorials;

/// <summary>The tutorial of the challenge levels.</summary>
public class ChallengeTutorialPause
{
    /// <summary>A player has come so far in any tutorial, for the first time.</summary>
    public static readonly GameEvent<string> OnChallengeTutorialPass = new();
}
