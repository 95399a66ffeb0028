namespace Brelvo.Game.Core;

/// <summary>What a build switches on for developers, and the store that it is for.</summary>
public class DebugParameters : MonoSingleton<DebugParameters>
{
    static bool _enabledDebugLog = false;

    public static bool EnabledDebugLog() => _enabledDebugLog;
}
