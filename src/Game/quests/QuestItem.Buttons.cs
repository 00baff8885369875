/*
 * Answers presses on a quest row and runs the effects that follow. A confirmed skip calls
 * Quest.Skip and a claim calls Quest.ClaimReward; if either returns false, the press ends without
 * redrawing the row. On success the quest has already changed, so SetQuest redraws the row from
 * it. Flash and Play then chain the effects by callback, and the last callback hands control back
 * to m_QuestMenuController.
 */
namespace Clankdown.Game;

/// <content>The row's buttons: skip the task, collect its reward, or go to the ladders. A reward is paid and saved before any animation.</content>
public sealed partial class QuestItem
{
    [Press("quest_bg")]
    void Choose() => m_QuestMenuController.QuestItemClicked(Number);

    [Press("SkipButton")]
    void SkipButtonClicked()
    {
        OpenSkipPanel();
        m_QuestMenuController.SkipButtonClicked(Number);
    }

    [Press("no_btn")]
    void SkipNoButtonClicked()
    {
        MenuSounds.Play(eSoundName.X5_sfx_buttontap_no);
        CloseSkipPanel();
    }

    [Press("ok_btn")]
    void LessCoinOkButtonClicked() => CloseLessCoinsPanel();

    [Press("yes_btn")]
    void SkipYesButtonClicked()
    {
        MenuSounds.Play(eSoundName.X5_sfx_buttontap_yes);
        CloseSkipPanel();
        // Read before Quest.Skip changes the quest, so that CountSkip reports the price as it
        // stood at the press.
        var price = Quest.SkipPrice;
        if (!Quest.Skip())
        {
            OpenLessCoinsPanel();
            return;
        }
        m_QuestMenuController.DisableTouchControl();
        Flash(_skippedEffect, SkipSymbolAnimFinish);
        SetQuest(open: false, Quest);
        CountSkip(price);
    }

    /// <summary>Unfolds the next task. If there is none, the giver of the list says goodbye.</summary>
    void SkipSymbolAnimFinish()
    {
        int next = m_QuestMenuController.IsThereAnyQuestRemaining();
        if (next >= 0)
        {
            m_QuestMenuController.OpenQuestItem(next);
            return;
        }
        m_QuestMenuController.ShowQuestOutroText();
        m_QuestMenuController.LoadCongratulationsPanel();
    }

    /// <summary>The player can collect the next reward at once, while this one is still being shown.</summary>
    [Press("ClaimButton")]
    internal void ClaimButtonClicked()
    {
        if (!Quest.ClaimReward())
        {
            m_QuestMenuController.LetGo();
            return;
        }
        MenuSounds.Play(eSoundName.X5_sfx_quest_complete);
        m_QuestMenuController.RewardTaken();
        SetQuest(open: false, Quest);
        if (Course.IsActive)
            CountReward("FTUE", "Claim_Quest_Reward");
        else
            CountReward("Quest_Reward", Quest.TextId);
        // Two effects run in turn: the flash, then the scaling of _completed. The controller hears
        // that the animation is over only after the second.
        Flash(_completedEffect, () => Play(_completed.Own<TweenScale>(), ClaimCompletedAnimOver));
    }

    void ClaimCompletedAnimOver() => m_QuestMenuController.ClaimButtonClicked(Number);

    /// <summary>Leads to the ladders of this works.</summary>
    [Press("CompleteQuestButton")]
    void CompleteQuestButtonClicked()
    {
        // Set before the push, so that the value is in place when the screen opens. Without an
        // ongoing set, the works being played are used.
        LadderScreen.Works = QuestSystem.OnGoingSet?.Section ?? Career.Playing.Works;
        MainMenuContoller.Instance?.PushScreen(MenuScreenNames.LADDER_SELECTION_SCREEN);
        m_QuestMenuController.ClosePanelOnBackKey();
        MainMenuContoller.Instance?.WayBack.Clear();
    }

    static void Flash(TweenScale effect, Action after)
    {
        effect.Node.On = true;
        Play(effect, () =>
        {
            effect.Node.On = false;
            after();
        });
    }

    /// <summary>
    /// Finished is assigned, not added to: a second Play on the same effect replaces the callback
    /// of the first.
    /// </summary>
    static void Play(TweenScale effect, Action after)
    {
        effect.Finished = after;
        effect.Replay();
    }

    void CountReward(string about, string which)
    {
        // The range follows the numeric order of eRewardTypes, so moving a member there changes
        // what is counted. Without RewardData nothing is sent.
        if (RewardData is { rewardType: >= eRewardTypes.RobotCard and <= eRewardTypes.GoldPoint, Gift: var reward })
            reward.Count(about, which, reward.Amount);
    }

    void CountSkip((ePurchaseType Currency, int Amount)? paid)
    {
        const string About = "Skip_Quest";
        string which = Quest.TextId;
        if (paid is not var (currency, price))
            return;
        // FREE is sent without an amount. GOLD_POINTS is booked as GoldPoint and any other
        // currency as DigiPoint, so 90 GOLD_POINTS go out as GoldPoint with a price of 90.
        if (currency == ePurchaseType.FREE)
            Analytics.Send(About, $"{which};FREE");
        else
            Analytics.SendCoins(About,
                MoneyLine.Spent(which, currency == ePurchaseType.GOLD_POINTS ? eRewardTypes.GoldPoint : eRewardTypes.DigiPoint), currency, price);
    }
}
