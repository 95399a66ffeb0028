/*
 * Brings up the lives at the first update, writes their number and lets it jump for half a second.
 */
using Brelvo.Game.Level;

namespace Brelvo.Game.Hud.Indicators;

/// <summary>The lives of an endless run, from the moment in which there are any.</summary>
public sealed class PlayerLivesView : Component
{
    const float TweenDuration = .5f, Punch = .5f;

    public required SceneObject _livesObject { get; init; }
    public required Label _textLivesCount { get; init; }

    /// <summary>
    /// Made at the first update and used again after that, so a single tween drives the label's
    /// scale.
    /// </summary>
    Tween? _punch;

    protected override void OnAwake() => Listen(EndlessLevelController.OnLivesCountUpdate, UpdateLivesView);

    public void UpdateLivesView(int lives)
    {
        _livesObject.SetActive(true);
        // A count below zero is shown as 0.
        _textLivesCount.Write($"{Math.Max(lives, 0)}");
        (_punch ??= Tweens.Punch(TweenDuration, by => _textLivesCount.LocalScale = new(1 + Punch * by, 1 + Punch * by, 1))).Play(this);
    }
}
