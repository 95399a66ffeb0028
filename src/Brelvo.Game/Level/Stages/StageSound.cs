namespace Brelvo.Game.Level.Stages;

/// <summary>What a thing in a stage sounds like while the game is played.</summary>
public sealed class StageSound(string name) : SteadySound(name)
{
    protected override bool IsHeard => Play.IsOn;
}
