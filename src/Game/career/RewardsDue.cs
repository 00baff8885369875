namespace Clankdown.Game;

/// <summary>Rewards of won fights that the player has not collected yet, because the game was closed meanwhile.</summary>
public static class RewardsDue
{
    static PlayerGameData Saved => PlayerGameData.Instance;

    /// <summary>Called at the start of the game. Restores the state after the fight, so that the menu shows the rewards as it would have done then.</summary>
    public static void Resume()
    {
        if (FightRewardSystem.Instance.m_FightRewardList.Find(IsDue) is not { } reward)
            return;

        int tier = (int)reward.m_eTierNumber;
        int ladder = (int)reward.m_eLadderNumber;
        int fight = (int)reward.m_eFightNumber;
        if (!IsPlayerNear(tier))
        {
            FightRewardSystem.Instance.PopulateRewardList(tier, ladder, fight, reward.m_eRewardCatagery);
            FightRewardSystem.Instance.m_eCurrentRewardType = reward.m_eRewardCatagery;
            GameMenu.FirstPage = MenuScreenNames.FIGHT_REWARD_SCREEN;
            return;
        }
        GameProgressionController career = GameProgressionController.Instance;
        QuestSystem.Instance.TurnTo(tier);
        career.m_TempSelectedTier = tier;
        career.PrepareNextFight();
        CareerAdvance.RememberWin(tier, ladder, fight);
        GameMenu.FirstPage = MenuScreenNames.PREFIGHT_SCREEN;
    }

    /// <summary>Whether the player is still in these works, or at the very beginning of the next. Otherwise only the reward is shown.</summary>
    static bool IsPlayerNear(int tier) =>
        Saved.m_PlayingTier == tier
        || Saved.m_PlayingTier == tier + 1 && Saved.m_PlayingLadder == 0 && Saved.m_CurrentFight == 0;

    static bool IsDue(StructFightReward reward) =>
        IsWon((int)reward.m_eTierNumber, (int)reward.m_eLadderNumber, (int)reward.m_eFightNumber)
        && !Saved.CheckIsRewardCollected((int)reward.m_eFightRewardID);

    static bool IsWon(int tier, int ladder, int fight)
    {
        if (tier <= Saved.m_MaxTierCompleted)
            return true;
        if (tier != Saved.m_UnlockedTier)
            return false;

        return ladder < Saved.m_UnlockedLadder || ladder == Saved.m_UnlockedLadder && fight < Saved.m_LastFightOfLastUnlockedLaddder;
    }
}
