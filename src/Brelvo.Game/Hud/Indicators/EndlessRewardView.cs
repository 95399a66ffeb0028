/*
 * Turns each daily reward that the controller raises into one short message. Show first fills the
 * row for the kind of reward and then plays the one tween, which drives the alpha of the whole
 * row: in, 3.2 seconds of rest, and out. Between rewards the row is transparent rather than
 * inactive.
 */
using Brelvo.Game.Rewards.Daily;
using static Brelvo.Game.Level.Goals.EndlessLevelDailyRewardData;

namespace Brelvo.Game.Hud.Indicators;

/// <summary>Says for a moment what an endless run has just earned.</summary>
public sealed class EndlessRewardView : Row
{
    readonly Label
        _goal = new() { Key = "endless.earned", Style = Theme.Type.LeadStrong, HasShadow = true },
        _lives = new() { Style = Theme.Type.Title, HasShadow = true };
    readonly Icon _life = new("life") { Tone = Theme.Status.Danger };
    readonly Amount _coins = new(CurrencyType.SurfCoin) { IsReward = true };
    readonly Tween _moment;

    public EndlessRewardView()
    {
        Gap = Theme.Space.X2;
        // Until the first reward no tween has run, so the row has to start out transparent here.
        Fade.Alpha = 0;
        Children.Add([_goal, _life, _lives, _coins]);
        _moment = new Sequence { Alpha(0, 1, .15f), 3.2f, Alpha(1, 0, .5f) };
        Add(new WhileActive(life => life.Listen(EndlessLevelDailyRewardsController.OnReward, Show)));
    }

    void Show(EndlessDailyRewardValue reward)
    {
        bool isLife = reward.RewardType == EndlessDailyRewardType.Life;
        _goal.Values = [reward.StagesCompleteForOpen];
        _life.SetActive(isLife);
        _lives.SetActive(isLife);
        // Life and coins exclude each other. Both amounts are still written below, and the hidden
        // one is simply not seen.
        _coins.SetActive(!isLife);
        _lives.Text = $"+{reward.LivesCount}";
        _coins.Value = reward.Currency;
        _moment.Play(Fade);
    }

    Tween Alpha(float from, float to, float seconds) => Tweens.Value(from, to, seconds, alpha => Fade.Alpha = alpha);
}
