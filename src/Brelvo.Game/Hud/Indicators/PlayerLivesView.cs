using Brelvo.Engine.UI.Controls;
using Brelvo.Game.Level;

namespace Brelvo.Game.Hud.Indicators;

/// <summary>Lets the label that it sits on show the lives of an endless run.</summary>
public sealed class PlayerLivesView : Component
{
    const float TweenDuration = .5f, Punch = .5f;

    Tween? _punch;

    protected override void OnEnable() => Listen(EndlessLevelController.OnLivesCountUpdate, UpdateLivesView);

    public void UpdateLivesView(int lives)
    {
        ((Label)Object).Write($"{Math.Max(lives, 0)}");
        (_punch ??= Tweens.Punch(TweenDuration, by => Object.LocalScale = new(1 + Punch * by, 1 + Punch * by, 1))).Play(this);
    }
}
