/*
 * Fills the panel of the selected challenge and offers the entry button that suits the team.
 * UpdateChallengePanel redraws everything and ends in ShowActions. From then on OnStep renews the
 * time and calls ShowActions again when the challenge's state changes. Get and Info explain the
 * entry condition in a pop-up whose buttons lead to the store or the team. FindPanel must run
 * before any of this.
 */
namespace Clankdown.Game;

/// <content>The selected challenge, and its entry condition.</content>
public sealed partial class ChallengeSelectionScreen
{
    Node _panel = null!, _actions = null!;
    Label _time = null!;
    /// <summary>
    /// The state for which the buttons were last set; null until ShowActions has run, so that it
    /// differs from any real state.
    /// </summary>
    eChallangeState? _shownState;

    /// <summary>
    /// Only the first condition of the list is used, and the list must not be empty.
    /// </summary>
    static ChEntryCondition EntryCondition => Challenge.m_ChEntryConditions[0];

    void FindPanel()
    {
        _panel = m_Topleft;
        _actions = _panel["ActionBtns"];
        _time = _panel.Find<Label>("Challengename/time");
    }

    protected override void OnStep()
    {
        // The null test stands first, so that Challenge is not read before a fight is chosen. A
        // challenge that is always active needs no clock.
        if (CFight.Chosen == null || Challenge.State == eChallangeState.ALWAYS_ACTIVE)
            return;

        _time.Text = ChallengeRow.TimeOf(Challenge);
        // Comparing with the shown state avoids checking the team again in every step.
        if (Challenge.State != _shownState)           // it has begun, or is over
            ShowActions();
    }

    void UpdateChallengePanel()
    {
        CChallenge challenge = Challenge;
        foreach (Node row in _rows.Node.Children)
            row.Own<ChallengeRow>().ShowSelection();

        _panel.Find<Label>("Challengename").Text = challenge.GetChallengeNameText();
        _panel.Find<Label>("RewardsEarned").Text =
            $"{Texts.Of("rewards_earned_Text")} {ChallengePrefs.TotalRewardsWonFor(challenge.m_skey)}/{challenge.GetRewardsCount()}";
        _panel.Find<Label>("Challenge_Condition/ChConditionHeader").Term = "challenge_entry_condition";
        _panel.Find<Label>("Challenge_Condition/ChConditionDescription1").Text = EntryCondition.GetEntryConditionText();
        _panel.Find<Label>("Challenge_Condition/ChConditionDescription2").Text = EntryCondition.GetEntryConditionDescText();
        _time.Text = ChallengeRow.TimeOf(challenge);
        _time.Node.On = challenge.State != eChallangeState.ALWAYS_ACTIVE;
        PopulateReward();
        _fights.Show();
        ShowActions();
    }

    /// <summary>Shows one button, depending on what the team lacks; none while the challenge is closed.</summary>
    void ShowActions()
    {
        _shownState = Challenge.State;
        // A closed challenge gives null, which equals none of the states below, so the three
        // buttons go off together. INVALID shares the Info button with INFO.
        ChEntryConditionStatus? status = _shownState is eChallangeState.INACTIVE or eChallangeState.EXPIRED ? null : EntryCondition.CheckEntryCondition();
        _actions["Go"].On = status == ChEntryConditionStatus.VALID;
        _actions["Get"].On = status == ChEntryConditionStatus.GET;
        _actions["Info"].On = status is ChEntryConditionStatus.INFO or ChEntryConditionStatus.INVALID;
    }

    [Press("Left")]
    void LeftBtnPressed() => Move(-1);

    [Press("Right")]
    void RightBtnPressed() => Move(1);

    void Move(int way) => _fights.Move(way);

    [Press("Go")]
    void GoClicked()
    {
        // Asked again at the press, because the challenge can run out while the button is on show.
        if (Challenge.State == eChallangeState.EXPIRED)
        {
            TellExpired(m_MainMenuController);
            return;
        }
        ChallengesQNA.SendQNA(ChallengesQNA.CH_ENTRY_CONDITION, "Go", $"{EntryCondition.m_eEntryConditionKey}");
        m_MainMenuController.PushScreen(MenuScreenNames.CHALLENGE_PREFIGHT_SCREEN);
    }

    [Press("Get")]
    void GetClicked()
    {
        // A missing synergy can be had from packs or by synergizing; any other lack is explained
        // by way of robots.
        if (EntryCondition.m_eEntryConditionKey == ChEntryConditionRequired.SYNERGY_REQUIRED)
            ExplainEntryCondition("Get",
                new(Texts.Capitals("store_text"), Press: () => ShopScreen.Open(ShopScreen.ShopType.synergyPacks)),
                new(Texts.Capitals("synergize_button_text"), Press: () => m_MainMenuController.PushScreen(MenuScreenNames.SYNERGY_EDIT_TEAM)));
        else
            ExplainRobots("Get");
    }

    [Press("Info")]
    void InfoClicked() => ExplainRobots("Info");

    /// <summary>
    /// Both ways report the player's answer first and then open their page.
    /// </summary>
    void ExplainRobots(string action)
    {
        ExplainEntryCondition(action,
            new(Texts.Capitals("store_text"), Press: () => Go("Go to Store", () => ShopScreen.Open(ShopScreen.ShopType.shopRobots))),
            new(Texts.Capitals("edit_team_text"), Press: () => Go("Edit Team", () => m_MainMenuController.PushScreen(MenuScreenNames.EDIT_TEAM_SCREEN))));

        static void Go(string answer, Action open)
        {
            ChallengesQNA.SendQNA(ChallengesQNA.CH_ENTRY_CONDITION_POPUP, answer);
            open();
        }
    }

    /// <summary>
    /// Puts the condition and its description on two lines above the given buttons, then reports
    /// which action led here and which condition it was about.
    /// </summary>
    void ExplainEntryCondition(string action, params PopUpButton[] ways)
    {
        PopUpController.Instance.ShowMsgPopUp(new(Texts.Of("challenge_entry_condition"), $"{EntryCondition.GetEntryConditionText()}\n{EntryCondition.GetEntryConditionDescText()}")
        {
            Buttons = ways,
            CanClose = true,
        });
        ChallengesQNA.SendQNA(ChallengesQNA.CH_ENTRY_CONDITION, action, $"{EntryCondition.m_eEntryConditionKey}");
    }
}
