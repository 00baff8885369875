namespace Clankdown.Compatibility;

/// <summary>Older operations on the career.</summary>
public static class CareerOperations
{
    extension(AchievementsController)
    {
        /// <summary>Forgets what is loaded; what is stored comes back with the next start.</summary>
        public static void ResetAllMissions()
        {
            foreach (Achievement achievement in AchievementsController.achievements)
                (achievement.curlevel, achievement.curPrgress, achievement.levelCompletion, achievement.pendingReward) = (-1, 0, 0, -1);
            AchievementsController.ClearRecentMissionsAccomplished();
        }
    }

    extension(GameProgressionController career)
    {
        public void UpdateFightDataAtEnd(bool isPlayerWin)
        {
            if (isPlayerWin)
                career.m_bCurrentLadderCompleted = ++PlayerGameData.Instance.m_CurrentFight >= career.m_iNoOfFightsInCurrentLadder;
        }
    }

    extension(StructTierInfo it)
    {
        public void ClearData()
        {
            it.m_ListCurrentladderInfo.ForEach(ladder => ladder.ClearData());
            it.m_ListCurrentladderInfo.Clear();
            it.m_ListLevelBasedXpInfo.Clear();
        }
    }

    extension(StructLadderInfo it)
    {
        public void ClearData()
        {
            it.m_ListFightInfo.ForEach(fight => fight.ClearData());
            it.m_ListFightInfo.Clear();
            it.m_gameModifier_1 = it.m_gameModifier_2 = it.m_gameModifier_3 = null;
        }
    }

    extension(SmartSystem it)
    {
        /// <summary>Forgets all lost fights and offered help.</summary>
        public void Reset()
        {
            (it.bRecentlyChecked, it.fightLost, it.cooldownPeriod) = (false, 0, SmartSystem.NoCooldown);
            it.conditionChecked.Clear();
        }
    }
}
