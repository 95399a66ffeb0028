namespace Brelvo.Game.Core;

/// <summary>The kind of device that the game runs on.</summary>
public class BuildPlatform : MonoSingleton<BuildPlatform>
{
    public static bool IsDesktop { get; private set; }

    protected override void Init()
    {
        Object.KeepAcrossScenes();
        IsDesktop = true;
    }
}
