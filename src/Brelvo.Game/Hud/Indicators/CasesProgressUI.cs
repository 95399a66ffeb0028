/*
 * Writes for each kind of case the number collected times its reward, and punches the text of a
 * kind when such a case is destroyed. Labels and tweens are both indexed by the kind's number.
 */
using Brelvo.Game.Gameplay.MoneyCases;
using Brelvo.Game.Level;
using Brelvo.Game.World;

namespace Brelvo.Game.Hud.Indicators;

/// <summary>What the cases taken in this run are worth, by their kind.</summary>
public sealed class CasesProgressUI : Component
{
    const float TweenDuration = .4f, Punch = .25f;

    /// <summary>In the order of the kinds.</summary>
    public required Label[] _textCasesProgress { get; init; }

    Tween[] _tweens = [];

    protected override void OnEnable()
    {
        // Built before listening, because AnimateText indexes this array; at the peak of 1 a text
        // is 1.25 times its size.
        _tweens = [.. _textCasesProgress.Select(text => Tweens.Punch(TweenDuration, by => text.LocalScale = new(1 + Punch * by, 1 + Punch * by, 1)))];
        Listen(GameEventsManager.OnLevelCasesUpdate, UpdateCasesProgress);
        Listen(GameEventsManager.OnMoneyCaseDestroy, AnimateText);
        // Fills the texts at once when a level already runs, without waiting for the next update.
        if (Play.Level is { } level) UpdateCasesProgress(level.GetGameData());
    }

    public void UpdateCasesProgress(LevelGameData run)
    {
        for (var type = MoneyCaseType.Common; type <= MoneyCaseType.Legendary; type++)
            _textCasesProgress[(int)type].Write($"{run.GetCollectedSurfCoinCases(type, run.GetLevelMode()) * MoneyCaseRewards.GetRewardByCaseType(type)}");
    }

    public void AnimateText(MoneyCase found) => _tweens[(int)found.GetMoneyCaseType()].Play(this);
}
