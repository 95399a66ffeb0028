using System.Runtime.InteropServices;

namespace Brelvo.Game.Core;

public enum BuildPlatformValue { Yandex, Mobile, GameDistribution }

/// <summary>What kind of machine the game runs on.</summary>
public static class BuildPlatform
{
    /// <summary>The family whose offers and rules apply: this is the mobile game, wherever it runs.</summary>
    public const BuildPlatformValue PlatformValue = BuildPlatformValue.Mobile;

    public static bool IsDesktop => !IsAndroid();
    public static bool IsAndroid() => OperatingSystem.IsAndroid();
    public static bool IsIos() => false;
    public static string GetOperationSystemFamilyName() => RuntimeInformation.OSDescription;
}
