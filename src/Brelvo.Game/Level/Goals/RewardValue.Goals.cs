namespace Brelvo.Game.Level.Goals;

public partial class MenuLevelRewardInformation
{
    /// <summary>Whether a reward was taken, and whether it may be.</summary>
    public partial class RewardValue
    {
        /// <summary>Taken already. An id in any of the lists counts for every reward that bears it.</summary>
        public bool IsRewardCompleted() =>
            SaveManager.COMPLETED_REWARDS_MENU_LEVELS.Contains(RewardId) || SaveManager.COMPLETED_REWARDS_ADS.Contains(RewardId)
            || SaveManager.COMPLETED_REWARDS_REPEATED.Contains(RewardId) || SaveMultiplayerValues.COLLECTED_DAILY_REWARDS.Contains(RewardId);

        /// <summary>Earned in this level. Free rewards and secrets need none.</summary>
        public bool CanRewardCompleted(LevelInformation? level)
        {
            if (IsFree) return true;
            if (RewardWay == RewardAchievementWay.Secret) return CheckSecret();
            if (level == null) { Log.Error("level information is null"); return false; }
            return RewardWay switch
            {
                RewardAchievementWay.TimePass or RewardAchievementWay.DiamondTimeResult => CheckTimePass(level),
                RewardAchievementWay.StagesComplete => CheckStagesComplete(level),
                RewardAchievementWay.BestDeveloperResult => CheckBestDeveloper(level),
                _ => CheckScore(level),
            };
        }

        public bool CheckTimePass(LevelInformation level) => IsWithin(level, TimePassLevelForOpen);
        public bool CheckBestDeveloper(LevelInformation level) => IsWithin(level, level.BestDeveloperTimeResult);
        public bool CheckStagesComplete(LevelInformation level) => LevelsHandler.GetRecordStagesEndlessLevel(level.LevelName) >= StagesCompleteForOpen;
        public bool CheckScore(LevelInformation level) => LevelsHandler.GetScoreLevelCompletedFloat(level) >= MaxScoreForOpen;
        public bool CheckSecret() => SaveManager.ID_SECRETS_COLLECTED.Contains(RewardId);

        /// <summary>Nothing that would be missed; likes, patterns and recipes aren't looked at.</summary>
        public bool IsNull() => Currency == 0 && Skin == null && CaseInfo == null;

        static bool IsWithin(LevelInformation level, float seconds) => LevelsHandler.GetTimeLevelCompletedFloat(level) is > 0 and var best && best <= seconds;
    }
}
