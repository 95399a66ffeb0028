namespace Brelvo.Game.Multiplayer;

/// <summary>Another player of the race.</summary>
public class NetworkPlayer : Component;
