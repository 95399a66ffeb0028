namespace Brelvo.Game.Hud;

/// <summary>Lets the jump key press the button that it sits on, unless a window lies before it: the hand is there already.</summary>
public sealed class JumpKeyClicks : Component
{
    readonly BrelvoInputActions _input = new();

    protected override void OnEnable()
    {
        _input.Player.Jump.Enable(Life);
        var button = (Button)Object;
        Listen(_input.Player.Jump.Performed, () => { if (Canvases.Front()?.Holds(button) ?? true) button.Click(); });
    }
}
