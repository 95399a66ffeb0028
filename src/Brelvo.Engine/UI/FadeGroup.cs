using Brelvo.Engine.Objects;

namespace Brelvo.Engine.UI;

/// <summary>Holds for its widget and everything below it: how opaque it is, and whether the player can use or even meet it.</summary>
public sealed class FadeGroup : Component
{
    public float Alpha { get; set; } = 1;
    /// <summary>Off: buttons and the like below it look and behave as disabled.</summary>
    public bool Interactable { get; set; } = true;
    /// <summary>Off: the pointer goes through to what lies behind.</summary>
    public bool BlocksPointer { get; set; } = true;

    protected override void OnAwake() => ((Widget)Object).OwnFade = this;
    protected override void OnDestroy() => ((Widget)Object).OwnFade = null;
}
