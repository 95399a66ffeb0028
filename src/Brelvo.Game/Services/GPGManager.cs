namespace Brelvo.Game.Services;

/// <summary>The sign-in at the game services. There are none on this platform yet: nobody is signed in.</summary>
public static class GPGManager
{
    public static readonly GameEvent OnGPGSigned = new();

    public static bool IsAuthenticated() => false;
}
