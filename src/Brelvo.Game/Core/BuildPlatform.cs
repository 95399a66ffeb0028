namespace Brelvo.Game.Core;

public enum BuildPlatformValue { Yandex, Mobile, GameDistribution }

/// <summary>What kind of machine the game runs on.</summary>
public static class BuildPlatform
{
    /// <summary>The family whose offers and rules apply: this is the mobile game, wherever it runs.</summary>
    public const BuildPlatformValue PlatformValue = BuildPlatformValue.Mobile;

    public static bool IsDesktop => !OperatingSystem.IsAndroid();
}
