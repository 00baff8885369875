using static Clankdown.Game.MenuScreenNames;

namespace Clankdown.Game;

/// <summary>The way from a won fight back to the career. Each page on it calls <see cref="GoOn"/> when it is done, which shows whatever is due next.</summary>
public static class AfterWin
{
    static FightRewardSystem Rewards => FightRewardSystem.Instance;

    public static void GoOn(MainMenuContoller menu)
    {
        eFightEndStatus end = LastFight.End;
        PreFightScreen teams = menu.Screen<PreFightScreen>();
        if (!LastFight.IsWon)
            menu.ShowLanding();
        else if (Rewards.m_eCurrentRewardType == eFightRewardCatagery.FightReward && IsDue(eFightRewardCatagery.FightReward))
            ShowRewards(menu, eFightRewardCatagery.FightReward);
        else if (end == eFightEndStatus.FIGHT_COMPLETED)
            menu.PushScreen(PREFIGHT_SCREEN, updateList: false);
        else if (!teams.HasShownBeaten)
            teams.ShowScreenAnimation();
        else if (IsDue(eFightRewardCatagery.LadderReward))
            ShowRewards(menu, eFightRewardCatagery.LadderReward);
        else if (end == eFightEndStatus.LADDER_COMPLETED && Lessons.HomeShown == 0)
            menu.ShowLanding();                 // the tutorial skips the main menu, so the player has not seen it yet
        else if (end == eFightEndStatus.LADDER_COMPLETED)
            menu.PushScreen(LADDER_SELECTION_SCREEN, updateList: false);
        else if (PlayerGameData.Instance.m_TauntData.CompleteTier(LastFight.Tier))
            menu.PushScreen(TIER_UNLOCK_SCREEN, updateList: false);
        else
            LeaveWorks(menu);
    }

    /// <summary>The end of the way after a works' last fight.</summary>
    public static void LeaveWorks(MainMenuContoller menu)
    {
        if (IsDue(eFightRewardCatagery.TierReward))
            ShowRewards(menu, eFightRewardCatagery.TierReward);
        else
            menu.PushScreen(TIER_SELECTION_SCREEN, updateList: false);
    }

    static bool IsDue(eFightRewardCatagery kind) => Rewards.isThereAnyRewardForThisCatagery(kind);

    static void ShowRewards(MainMenuContoller menu, eFightRewardCatagery kind)
    {
        Rewards.m_eCurrentRewardType = kind;
        menu.PushScreen(FIGHT_REWARD_SCREEN, updateList: false);
    }
}
