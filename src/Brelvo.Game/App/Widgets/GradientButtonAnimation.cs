/*
 * Moves the gradient's offset between two limits, turning round at each. OnStart only enters the
 * component in UIOptimizator's list; the offset moves when AnimateOffsetGradient is called, and
 * stands still while the button isn't visible.
 */
namespace Brelvo.Game.App.Widgets;

/// <summary>Lets the light of its button's <see cref="UIGradient"/> wander to and fro.</summary>
public sealed class GradientButtonAnimation : CanvasGroupVisibilityChecker
{
    /// <summary>A second; the sign is the direction.</summary>
    public float speedAnimation = .1f;
    /// <summary>
    /// At a speed of .1 the way from 0 to .5 takes five seconds.
    /// </summary>
    public float minOffset = -.5f, maxOffset = .5f;

    UIGradient? _gradient;

    protected override void OnStart()
    {
        InitializeCanvasGroupVisibilityChecker(false);
        _gradient = Get<UIGradient>();
        if (_gradient != null) _gradient.Offset = 0;
        UIOptimizator.gradientButtonAnimations.Add(this);
    }

    public void AnimateOffsetGradient()
    {
        if (_gradient == null || !IsVisible()) return;
        _gradient.Offset += speedAnimation * Clock.Delta;
        if (_gradient.Offset >= maxOffset || _gradient.Offset <= minOffset) ReverseAnimation();
    }

    public void ReverseAnimation()
    {
        speedAnimation = -speedAnimation;
        // Back onto the limit, since a shorter step back could otherwise leave it outside and turn
        // it again.
        if (_gradient != null) _gradient.Offset = Math.Clamp(_gradient.Offset, minOffset, maxOffset);
    }
}
