namespace Clankdown.Game;

/// <summary>Rewards of won fights that the player has not collected yet, because the game was closed meanwhile.</summary>
public static class RewardsDue
{
    /// <summary>Called at the start of the game. Restores the state after the fight, so that the menu shows the rewards as it would have done then.</summary>
    public static void Resume()
    {
        if (FightRewardSystem.Instance.m_FightRewardList.Find(IsDue) is not { } reward)
            return;

        CareerPlace won = reward.Place;
        FightAnalysisData fight = FightAnalysisData.Begin(new(won, []));
        if (!IsPlayerNear(won.Works))
        {
            SceneChange.Page = MenuScreenNames.FIGHT_REWARD_SCREEN;
            return;
        }
        QuestSystem.Instance.TurnTo(won.Works);
        LadderScreen.Works = won.Works;
        Career.ChooseFight(Career.Playing);
        fight.End = FightEnd.Won;
        SceneChange.Page = MenuScreenNames.PREFIGHT_SCREEN;
    }

    /// <summary>Whether the player is still in these works, or at the very beginning of the next. Otherwise only the reward is shown.</summary>
    static bool IsPlayerNear(int works) => Career.Playing.Works == works || Career.Playing == new CareerPlace(works + 1, 0);

    static bool IsDue(StructFightReward reward) => Career.IsFightWon(reward.Place) && !reward.IsCollected;
}
