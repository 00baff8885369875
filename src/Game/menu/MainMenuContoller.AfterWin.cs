using static Clankdown.Game.MenuScreenNames;
using static Clankdown.Rules.eFightRewardCatagery;

namespace Clankdown.Game;

/// <content>The way from a won fight back to the career.</content>
public sealed partial class MainMenuContoller
{
    readonly IEnumerator<string> _pagesAfterWin = PagesAfterWin().GetEnumerator();

    /// <summary>Shows the next page after a won fight. Each of these pages calls it when it is done. After the last one, and after other fights, the main menu follows.</summary>
    public void GoOnAfterWin()
    {
        if (ShowLesson())
            return;

        if (FightAnalysisData.Last.Won != null && _pagesAfterWin.MoveNext())
            PushScreen(_pagesAfterWin.Current, updateList: false);
        else
            ShowLanding();
    }

    /// <summary>Opens a page, unless a lesson is waiting.</summary>
    public void GoOn(string page)
    {
        if (!ShowLesson())
            PushScreen(page);
    }

    /// <summary>Shows the current lesson if there is one with a page of its own.</summary>
    static bool ShowLesson()
    {
        if (MenuLesson.Now is not { Page: not "" })
            return false;

        Course.Now.Show();
        return true;
    }

    /// <summary>The pages in their order. Each is only chosen when the one before it is done.</summary>
    static IEnumerable<string> PagesAfterWin()
    {
        FightRewardSystem rewards = FightRewardSystem.Instance;
        if (rewards.isThereAnyRewardForThisCatagery(FightReward))
            yield return FIGHT_REWARD_SCREEN;
        yield return PREFIGHT_SCREEN;           // crosses out the beaten team
        if (FightAnalysisData.Last.Won is not { EndsLadder: true } won)
            yield break;

        if (rewards.isThereAnyRewardForThisCatagery(LadderReward))
            yield return FIGHT_REWARD_SCREEN;
        if (!won.EndsWorks)
        {
            if (Explained.HomeShown != 0)         // otherwise to the main menu, which the tutorial has skipped
                yield return LADDER_SELECTION_SCREEN;
            yield break;
        }

        if (PlayerGameData.Instance.m_TauntData.CompleteTier(won.Works))
            yield return TIER_UNLOCK_SCREEN;
        if (rewards.isThereAnyRewardForThisCatagery(TierReward))
            yield return FIGHT_REWARD_SCREEN;
        yield return TIER_SELECTION_SCREEN;
    }
}
