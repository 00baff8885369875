namespace Clankdown.Game;

/// <summary>Rewards of won fights that the player has not collected yet, because the game was closed meanwhile.</summary>
public static class RewardsDue
{
    static PlayerGameData Saved => PlayerGameData.Instance;

    /// <summary>At the start of the game: restores the state after the fight, so that the menu leads through the rewards as it would have done then.</summary>
    public static void Resume()
    {
        if (FightRewardSystem.Instance.m_FightRewardList.Find(IsDue) is not { } reward)
            return;

        (int tier, int ladder, int fight) = ((int)reward.m_eTierNumber, (int)reward.m_eLadderNumber, (int)reward.m_eFightNumber);
        if (!LeadsToPlayer(tier))
        {
            FightRewardSystem.Instance.PopulateRewardList(tier, ladder, fight, reward.m_eRewardCatagery);
            FightRewardSystem.Instance.m_eCurrentRewardType = reward.m_eRewardCatagery;
            Globals.MenuScreenToShow = MenuScreenNames.FIGHT_REWARD_SCREEN;
            return;
        }
        GameProgressionController.Instance.LoadTierData(tier);
        GameProgressionController.Instance.m_TempSelectedTier = tier;
        CareerAdvance.RememberWin(tier, ladder, fight);
        Globals.CurrentGameMode = eGameModes.LADDER;
        Globals.MenuScreenToShow = MenuScreenNames.PREFIGHT_SCREEN;
    }

    /// <summary>
    /// Whether the player is still in these works, or about to enter the next. Otherwise only the reward is shown.
    /// </summary>
    static bool LeadsToPlayer(int tier) =>
        tier == Saved.m_PlayingTier || (tier + 1, 0, 0) == (Saved.m_PlayingTier, Saved.m_PlayingLadder, Saved.m_CurrentFight);

    static bool IsDue(StructFightReward reward) =>
        IsWon((int)reward.m_eTierNumber, (int)reward.m_eLadderNumber, (int)reward.m_eFightNumber)
        && !Saved.CheckIsRewardCollected((int)reward.m_eFightRewardID);

    static bool IsWon(int tier, int ladder, int fight) =>
        tier <= Saved.m_MaxTierCompleted
        || tier == Saved.m_UnlockedTier && (ladder, fight).CompareTo((Saved.m_UnlockedLadder, Saved.m_LastFightOfLastUnlockedLaddder)) < 0;
}
