/*
 * Builds the touch layout once, in the constructor: the joystick, and beside it a full-size layer
 * with the jump, knife, eye and pause. The stick has a HudElement of its own because it also
 * depends on the control type, while the buttons share one that names just the platform. No button
 * keeps a reference to the player: each press looks up its target anew and does nothing if there
 * is none.
 */
using Brelvo.Game.Hud.Indicators;
using Brelvo.Game.Player;

namespace Brelvo.Game.Hud;

/// <summary>What fingers use where there are no keys: a stick for who steers with one, the jump, the knife and the pause.</summary>
sealed class TouchControls : Layer
{
    /// <summary>
    /// Between is the step from the jump's offset to that of its neighbours: with a jump of 104 it
    /// leaves 12 free.
    /// </summary>
    const float JumpSize = 104, Between = 116;

    public Joystick Joystick { get; } = new()
    {
        Place = new(Anchor.BottomLeft, Theme.Space.X12, -Theme.Space.X12),
        Components = { new HudElement { _platformTypes = Phones, _controlType = [ControlType.Joystick] } },
    };

    static BuildPlatformType[] Phones => [BuildPlatformType.Mobile];

    public TouchControls()
    {
        Place = Anchor.Fill;
        Children.Add(
        [
            Joystick,
            new Layer
            {
                Place = Anchor.Fill,
                Components = { new HudElement { _platformTypes = Phones } },
                Children =
                {
                    Jump(),
                    Small("knife", new(Anchor.BottomRight, -Theme.Space.X12 - Between, -Theme.Space.X12), () => Scenes.Find<PlayerInput>()?.Hit()),
                    Small("eye", new(Anchor.BottomRight, -Theme.Space.X12, -Theme.Space.X12 - Between), () => Scenes.Find<PlayerInput>()?.ShowWeapon()),
                    Small(
                        "pause", new(Anchor.TopRight, -Theme.Space.X8, Theme.Space.X12 + Theme.Space.X2),
                        () => HudController.InstanceOrNone?.PauseButtonClick()),
                },
            },
        ]);
    }

    static Ring Jump()
    {
        // 90 wide within 104, which leaves 7 to the outer edge all round.
        var force = new Ring { Width = JumpSize - 14, Height = JumpSize - 14, Thickness = 4, Tone = Theme.Accent.Bright, Place = Anchor.Center };
        // These two are handed to JumpButton as its states; the disabled mark of the same size and
        // place isn't, so it stays beneath them.
        Icon ready = Mark(Theme.Text.Primary), fast = Mark(Theme.Status.Warning);
        var hold = new HoldButton();
        // Both ends of the press are passed on, since a plain click couldn't tell how long the
        // jump is held.
        hold.OnPressed.Add(_ => Scenes.Find<PlayerInput>()?.Jump());
        hold.OnReleased.Add(_ => Scenes.Find<PlayerInput>()?.JumpCanceled());
        var jump = new Ring
        {
            Width = JumpSize, Height = JumpSize, Thickness = 5, CatchesPointer = true, Place = new(Anchor.BottomRight, -Theme.Space.X12, -Theme.Space.X12),
            Children = { force, Mark(Theme.Text.Disabled), ready, fast },
        };
        jump.Add(hold);
        jump.Add(new JumpButton { _progressFill = jump, _progressForceFill = force, _activeState = ready, _fastJumpState = fast });
        jump.Add(new HudElement { _disableIfDisabledJumpButton = true });
        return jump;

        static Icon Mark(Tone tone) => new("jump") { Width = Theme.Size.Field, Height = Theme.Size.Field, Tone = tone, Place = Anchor.Center };
    }

    static Button Small(string icon, Place place, Action act) =>
        new() { Icon = icon, Format = ButtonFormat.Large, Place = place, TakesFocus = false, OnClick = act };
}
