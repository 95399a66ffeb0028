namespace Brelvo.Game.Hud;

/// <summary>The pause window.</summary>
public class GamePause : Component
{
    /// <summary>The player asks to skip the stage for an advert.</summary>
    public static readonly GameEvent OnSkipStageWithAds = new();
}
