using Brelvo.Game.Hub.Quests;
using Brelvo.Game.Level;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation;

namespace Brelvo.Game.Hud.Results;

/// <summary>A secret or a quest holds the run until the player has seen what it brings.</summary>
public sealed partial class GameWin
{
    SecretFoundWindow? _secretFoundWindow;

    static LevelInformation Level => LevelController.Instance!.GetGameData().GetLevelInformation();

    void ShowSecretFoundWindow(string rewardId)
    {
        var rewards = Level.MenuLevelReward;
        if (rewards?.GetRewardByID(rewardId) is { } found)
            Show(
                "secret.found", found.SuperSecret ? "star" : "secret",
                found.SuperSecret ? "secret.super" : Level.IsHub ? "secret.harbour" : "secret.simple",
                [found, .. found.ChildrenRewardIds.Select(rewards.GetRewardByID).OfType<RewardValue>()]);
        else Log.Error("reward value is not found!");
    }

    // The quest is done as soon as its rewards lie there.
    void CompleteQuest(int questId)
    {
        if (_secretFoundWindow.OrNone() is { } window) window.Remark.Text = QuestManager.Instance!.GetQuestDefinitionById(questId).Title;
    }

    // Nobody hid it: it was made just now, and isn't kept.
    void ShowMadeReward(RewardValue reward) => Show("secret.made", "gift", "secret.made_text", [reward]);

    void Show(string title, string icon, string remark, IReadOnlyList<RewardValue> rewards, bool isOnlyHere = false)
    {
        if (_isWinState) return;
        if (rewards.Count == 0) { Log.Error("reward value is not found!"); return; }
        _isWinState = true;
        _secretFoundWindow = (SecretFoundWindow)Object.Add(new SecretFoundWindow(title, icon, remark, rewards, Level, isOnlyHere));
        _secretFoundWindow.Open();
        Sounds.Play("Jingle 7");
        GameEventsManager.Pause();
    }

    void CloseSecretFoundWindow()
    {
        _secretFoundWindow.OrNone()?.Destroy();
        _secretFoundWindow = null;
    }
}
