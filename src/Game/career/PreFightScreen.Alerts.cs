namespace Clankdown.Game;

/// <content>Explains what rivals can have, each once, when they first have it: a synergy, support cards, and cards that count double.</content>
public sealed partial class PreFightScreen
{
    const float BeforeMessage = 2, AfterFlip = 3;
    const int Raised = 100;

    /// <summary>Panels in front of the dimmed page, and whether only the alerts about synergies use them.</summary>
    static readonly (string Path, int Depth, bool OnlyForSkills)[] LiftedPanels =
    [
        ("Opponent/OpponentGrid_1", 79, false), ("Opponent/OpponentGrid_2", 77, false),
        ("Opponent/OpponentGrid_3", 76, false), ("Player/PlayerGrid", 77, false), ("flipButton", 76, false),
        ("Player/PlayerSynergySystem", 76, true), ("Opponent/OppSynergySystem", 78, true), ("sentientPanel", 76, true),
    ];

    Node _dark = null!, _darkToTap = null!, _hand = null!, _skillArrow = null!, _skillButton = null!;

    void FindAlerts()
    {
        _dark = Node["Center/TransparentPanel"];
        _darkToTap = Node["Center/SecFTUETransPanel"];
        _hand = Node["Center/Opponent/HandSwipe"];
        _skillButton = Node["Center/Player/PlayerSynergySystem/PlayerSynBg"];
        _skillArrow = _skillButton["synergybtnCTA"];
    }

    void HideAlerts()
    {
        EndAlert();
        _darkToTap.On = _hand.On = _skillArrow.On = OverClockButton["OverClockBtnAnim"].On = false;
        _skillButton.Own<TweenScale>().Enabled = false;
        bEnableSwipeInSecFtue = true;
    }

    void CancelAlerts()
    {
        foreach (Action step in (Action[])[ShowOppPowerCardAlertMessage1, ShowOppPowerCardAlertMessage2, LetFlip, ShowOppBoostAlertMessage])
            Cancel(step);
    }

    /// <summary>Shows the first alert that is due, if any.</summary>
    void ProcessSecondaryFtue()
    {
        if (Globals.IsFTUEActive)
            return;

        bool rivalsHaveSkill = StatsData.Instance.m_IsOppTeamSynergised, bothHave = rivalsHaveSkill && StatsData.Instance.m_IsPlayerTeamSynergised;
        if (bothHave && Globals.SynergyOPP_Player_AlertShown == 0)
            CompareSkills();
        else if (rivalsHaveSkill && !bothHave && Globals.SynergyAlertShown == 0)
            PointToSkills();
        else if (IsOpponentHavingSupportCard() && Globals.SupportAlertShown == 0)
        {
            Globals.SupportAlertShown = 1;
            ShowSupport(eSecondaryFtue.OPP_POWER_CARD_ALERT, ShowOppPowerCardAlertMessage1);
        }
        else if (IsOpponentBoosted() && Globals.BoostAlertShown == 0)
        {
            Globals.BoostAlertShown = 1;
            ShowSupport(eSecondaryFtue.OPP_BOOST_ALERT, LetFlip);
        }

        if (Alert != eSecondaryFtue.NONE)
            QuestMenuController.Instance?.HideQuestMenuButtion();
    }

    void CompareSkills()
    {
        Globals.SynergyOPP_Player_AlertShown = 1;
        BeginAlert(eSecondaryFtue.OPP_PLAYER_SYNERGY_ALERT);
        _dark.On = false;
        _darkToTap.On = true;
        Type(_darkToTap["opp_player_synergy_msg"], "ui_both_synergies");
    }

    [Press("SecFtueTransBgBtn")]
    void TapToContinue()
    {
        _darkToTap.On = false;
        EndAlert();
    }

    /// <summary>Lasts until the player leaves the screen, preferably for the team editor.</summary>
    void PointToSkills()
    {
        Globals.SynergyAlertShown = Globals.SynergyOPP_Player_AlertShown = 1;
        BeginAlert(eSecondaryFtue.OPP_SYNERGY_ALERT);
        Type(_dark["secftue_msg"], "synergy_ftue_01");
        _skillArrow.On = true;
        _skillButton.Own<TweenScale>().PlayForward();
    }

    void ShowSupport(eSecondaryFtue alert, Action next)
    {
        BeginAlert(alert);
        _dark["secftue_msg"].Parent!.On = false;
        bEnableSwipeInSecFtue = false;
        After(BeforeMessage, next);
    }

    void ShowOppPowerCardAlertMessage1() => Say("PowerCardAlert_heading", "PowerCardAlert", Texts.Capitals("ok_text"), canClose: false, (_, _) =>
    {
        LetFlip();
        Tell("Powercard_Alert_1;Ok");
    });

    void LetFlip() => bEnableSwipeInSecFtue = _hand.On = true;

    /// <summary>Called when the player has turned the cards. Continues an alert that asked for it.</summary>
    void GoOnWithAlertAfterFlip()
    {
        if (Alert is not (eSecondaryFtue.OPP_POWER_CARD_ALERT or eSecondaryFtue.OPP_BOOST_ALERT))
            return;

        bool isBoost = Alert == eSecondaryFtue.OPP_BOOST_ALERT;
        bEnableSwipeInSecFtue = _hand.On = false;
        if (isBoost)
            Rivals.AnimatePowedCardBoostIcon();
        else
            Rivals.AnimatePowedCardIcon();
        Tell(isBoost ? "Boost_Swipe" : "Powercard_Swipe");
        After(AfterFlip, isBoost ? ShowOppBoostAlertMessage : ShowOppPowerCardAlertMessage2);
    }

    void ShowOppPowerCardAlertMessage2()
    {
        bool hasSome = IsPlayerHavingSupportCard();
        Say("PowerCardAlert_heading2", hasSome ? "PowerCardAlert2A" : "PowerCardAlert2", Texts.Of("PowerCardStore_button"), canClose: true, (pressed, _) =>
        {
            bEnableSwipeInSecFtue = true;
            EndAlert();
            Tell(pressed == PopUpController.ButtonType.CENTER ? "Powercard_Alert_2;Powercard_Store" : "Powercard_Alert_2;Close");
            if (pressed == PopUpController.ButtonType.CENTER)
                m_MainMenuController.PushScreen(MenuScreenNames.SHOP_SCREEN, ShopScreen.ShopType.shopSupportCard);
        });
    }

    void ShowOppBoostAlertMessage()
    {
        bEnableSwipeInSecFtue = false;
        Say("OverClockedPowerCardAlert_heading", "OverClockedPowerCardAlert", Texts.Capitals("ok_text"), canClose: true, (pressed, _) =>
        {
            bEnableSwipeInSecFtue = OverClockButton.On = OverClockButton["OverClockBtnAnim"].On = true;
            Globals.SupportAlertShown = 1;
            EndAlert();
            Tell(pressed == PopUpController.ButtonType.CENTER ? "Boost_Alert;Ok" : "Boost_Alert;Close");
        });
    }

    void BeginAlert(eSecondaryFtue alert)
    {
        Alert = alert;
        bCheckSmartSystem = false;
        _dark.On = true;
        _dark["secftue_msg"].Parent!.On = true;
        UpdatePanelforSecondaryFtue(reset: false);
    }

    internal void EndAlert()
    {
        Alert = eSecondaryFtue.NONE;
        _dark.On = false;
        UpdatePanelforSecondaryFtue(reset: true);
        QuestMenuController.Instance?.ShowQuestMenuButton();
    }

    void UpdatePanelforSecondaryFtue(bool reset)
    {
        bool isAboutSkills = Alert is eSecondaryFtue.OPP_SYNERGY_ALERT or eSecondaryFtue.OPP_PLAYER_SYNERGY_ALERT;
        foreach ((string path, int depth, bool onlyForSkills) in LiftedPanels)
            Node.Find<Panel>("Center/" + path).Depth = depth + (reset || onlyForSkills && !isAboutSkills ? 0 : Raised);
    }

    static void Type(Node label, string term)
    {
        label.Own<Label>().Text = Texts.Of(term);
        label.Own<TypeEffect>().Enabled = true;
    }

    internal static void Say(string title, string message, string button, bool canClose, PopUpController.OnPopUpButtonPressed answer) =>
        PopUpController.Instance.ShowMsgPopUp(new(Texts.Of(title), Texts.Of(message)) { Buttons = [button], CanClose = canClose, Answer = answer });

    internal static void Tell(string what) => QNPluginsManager.SendAnalyticsEvent("FTUE_2", what);
}
