namespace Brelvo.Game.Multiplayer;

/// <summary>A case with likes for the racer who reaches it first.</summary>
public class LikesCase : Component;
