namespace Clankdown.Game;

/// <content>Starts the fight, and shows what follows it on this screen.</content>
public sealed partial class PreFightScreen
{
    const float LadderDoneSeconds = 1.5f, QuestDelay = 0.1f;

    /// <summary>Whether the beaten team has been shown, which happens once after each fight.</summary>
    bool IsDefeatAnimOver;

    /// <summary>Whether the smart help still has to count the last fight.</summary>
    bool bCheckSmartSystem = true;

    static StructLadderInfo Ladder => Career.GetCurrentLaddetData();

    static bool EndsLadder => LastFight.CompletesLadder;

    public static bool IsEnergySufficientForFight() => Entry.CanPay(Ladder.m_iEnergyCost);

    [Press("Fightbutton")]
    public void FightButtonButtonPressed()
    {
        if (IsEnergySufficientForFight())
        {
            GoToFight();
            return;
        }
        PlayTap();
        m_MainMenuController.PushScreen(MenuScreenNames.RECHARGE_ROBOT_SCREEN);
    }

    /// <summary>Goes on to the buffs, or into the fight.</summary>
    public void GoToFight()
    {
        PlayTap();
        Course.Now.MarkFirstFight();
        QuestMenuController.Instance?.HideQuestMenuButtion();
        bEnableSwipeInSecFtue = false;
        StartFightButtonAnimation(Ladder.m_iEnergyCost);
        m_MainMenuController.NavigateToEditBuffScreen();
    }

    /// <summary>Shows the beaten team after a completed ladder or works, if the menu returns here first.</summary>
    public void ShowScreenAnimation()
    {
        Career.UpdateCurrentLadderData(Saved.m_PlayingLadder);
        m_MainMenuController.PushScreen(MenuScreenNames.PREFIGHT_SCREEN, updateList: false);
        m_MainMenuController.obj_UserDataScreen.SetUserDataBar(UserDataScreen.NavigationState.HIDE, enableOptions: false, enableAddCoin: false);
        TouchBlock.On = true;
        Buttons.On = m_BottomRight.On = false;
        QuestMenuController.Instance?.HideQuestMenuButtion();
        foreach (string part in (string[])["OpponentGrid_1", "OpponentGrid_2", "OpponentGrid_3", "OppSynergySystem", "AlphaPanel"])
            Node["Center/Opponent/" + part].On = false;
        ShowPlace(LastFight.Tier, Texts.Of("ui_ladder_done"));
        _reward.Node.On = false;
        _title.Text = string.Format(Texts.Of("circuit_no"), LastFight.Ladder + 1);
        _description.Text = Texts.Of($"circuit_intro_text_{LastFight.Tier + 1}_{LastFight.Ladder + 1}");
    }

    bool ShowsBeatenTeam() => !IsDefeatAnimOver && LastFight.IsWon;

    void BlockWhileBeatenAreShown()
    {
        bEnableSwipeInSecFtue = false;
        TouchBlock.On = true;
        _description.Node.On = !EndsLadder;
        QuestMenuController.Instance?.HideQuestMenuButtion();
    }

    void HideWhileBeatenAreShown()
    {
        Node["Center/Opponent/OppSynergySystem"].On = Buttons.On = m_BottomRight.On = false;     // they cannot be used yet
        if (Globals.IsFTUEActive)
            HideForLessons();
    }

    void DefeatAnimationOver()
    {
        IsDefeatAnimOver = true;
        if (EndsLadder)
        {
            foreach (string part in (string[])["VSbg", "pointer", "meter", "flipButton"])
                Node["Center/" + part].On = false;
            _ladderDone.On = true;
            MenuSounds.Play(eSoundName.X5_sfx_ladder_unlocked);
            After(LadderDoneSeconds, LeaveLadder);
        }
        else
        {
            bEnableSwipeInSecFtue = true;
            TouchBlock.On = false;
            Node["Center/Opponent/OppSynergySystem"].On = Buttons.On = m_BottomRight.On = true;
            GoOnWithoutBeaten();
            if (Alert == eSecondaryFtue.NONE)
                QuestMenuController.Instance?.ShowQuestMenuButton();
        }
        if (bCheckSmartSystem)
            CheckSmartSystem();
    }

    /// <summary>Called when the animations have ended. Starts what is due: a lesson, an alert, an invitation, or the list of finished quests.</summary>
    void GoOnWithoutBeaten()
    {
        if (Globals.IsFTUEActive)
            RunLesson();
        ProcessSecondaryFtue();
        Invite();
        if (Alert == eSecondaryFtue.NONE && !Globals.IsFTUEActive && AreQuestsDue())
        {
            m_BottomRight.On = false;           // the list would slide over the button while the player is pressing it
            Run(OpenFinishedQuests());
        }
    }

    static bool AreQuestsDue() =>
        QuestMenuController.Instance is { } quests && quests.isThisSetReadyToClaimed(QuestSystem.OnGoingSet, Saved.m_PlayingTier);

    IEnumerable<Wait> OpenFinishedQuests()
    {
        yield return Wait.Seconds(QuestDelay);
        if (AreQuestsDue() && m_MainMenuController.CurrentScreenName == MenuScreenNames.PREFIGHT_SCREEN)     // the help after lost fights may have opened another screen
            QuestMenuController.Instance!.AutoOpenQuestPanel();
        while (QuestMenuController.Instance?.IsMoving == true)
            yield return Wait.Step;
        m_BottomRight.On = true;
    }

    /// <summary>
    /// Leaves the ladder. If the works is won, its quests end as well, so rewards of finished ones are offered first.
    /// After the last works the quests stay.
    /// </summary>
    void LeaveLadder()
    {
        if (LastFight.End == eFightEndStatus.TIER_COMPLETED && !CareerPlace.IsCityLit && QuestMenuController.Instance is { } quests)
            quests.OfferDueTasks(CloseScreen, delay: LadderDoneSeconds);
        else
            CloseScreen();
    }

    void CloseScreen()
    {
        if (FightRewardSystem.Instance.isThereAnyRewardForThisCatagery(eFightRewardCatagery.LadderReward))
            m_MainMenuController.ShowRewards(eFightRewardCatagery.LadderReward);
        else if (LastFight.End == eFightEndStatus.LADDER_COMPLETED)
            m_MainMenuController.PushScreen(MenuScreenNames.LADDER_SELECTION_SCREEN, updateList: false);
        else
            m_MainMenuController.ShowLadderAnimation();
    }

    void TellSmartHelpOfLoss()
    {
        if (LastFight.End == eFightEndStatus.FIGHT_LOSE && bCheckSmartSystem)
            After(0, CheckSmartSystem);
    }

    /// <summary>Offers help after lost fights. Counts each fight once, however often it is called.</summary>
    static void CheckSmartSystem()
    {
        if (LastFight.End is >= eFightEndStatus.FIGHT_LOSE and <= eFightEndStatus.TIER_COMPLETED)
            SmartSystem.Instance.IncrementFight(LastFight.End == eFightEndStatus.FIGHT_LOSE);
    }

    void ShowFightButton()
    {
        WriteCost(Ladder.m_iEnergyCost);
        FightButton["fight_button_anim"].On = IsEnergySufficientForFight();
    }

    void HideForLessons()
    {
        foreach (Node button in Buttons.Children)
            button.On = false;
        foreach (string part in (string[])["flipButton", "Player/PlayerSynergySystem", "Opponent/OppSynergySystem"])
            Node["Center/" + part].On = false;
        m_Topleft.On = FightButton.On = false;
    }

    void RunLesson()
    {
        HideForLessons();
        Course.Now.PageReady?.Invoke();
    }
}
