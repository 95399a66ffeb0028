namespace Brelvo.Game.Hud;

/// <summary>Lets the jump key press the button that it sits on: the hand is there already.</summary>
public sealed class JumpKeyClicks : Component
{
    readonly BrelvoInputActions _input = new();

    protected override void OnEnable()
    {
        _input.Player.Jump.Enable(Life);
        Listen(_input.Player.Jump.Performed, ((Button)Object).Click);
    }
}
