namespace Brelvo.Game.Core;

/// <summary>Lines that only developers want to read: the build switches them on.</summary>
public static class DebugLog
{
    public static void Write(string text) { if (DebugParameters.EnabledDebugLog()) Log.Info(text); }
}

/// <summary>On a developer's button that hands out items: gone unless the build allows it.</summary>
public class ButtonDebugAddItems : Component
{
    protected override void OnEnable() =>
        Object.SetActive(DebugParameters.GetEnableDebugFunctionsOnDevice() && DebugParameters.GetItemsHaveGetItemButton());
}

/// <summary>On a developer's button that makes collected money cases appear again.</summary>
public class DebugClearData : Component
{
    public void ClearData()
    {
        SaveManager.ID_CASES_COLLECTED = [];
        SaveManager.DeleteValue(nameof(SaveManager.ID_CASES_COLLECTED));
    }
}

/// <summary>Logs when its object comes and goes.</summary>
public class OnEnableDebug : Component
{
    protected override void OnEnable() => Log.Info($"OnEnable: {Object.Name}");
    protected override void OnDisable() => Log.Info($"OnDisable: {Object.Name}");
    protected override void OnDestroy() => Log.Info($"OnDestroy: {Object.Name}");
}
