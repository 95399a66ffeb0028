namespace Brelvo.Game.Items;

/// <summary>How another player tuned the surface of one of his items.</summary>
public readonly record struct ShaderSettingsSendValues(
    SkinItemType ItemType, float Brightness, float Speed, float Intensity, float Color, bool Trigger, bool IsInitialized = true);
