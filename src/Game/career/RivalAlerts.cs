namespace Clankdown.Game;

/// <summary>
/// Explains before a fight what rivals can have, each once, when they first have it: a synergy, support cards, and cards that count double.
/// A visit brings one explanation at most. It dims the page, except for what it is about.
/// </summary>
public sealed class RivalAlerts : Component
{
    const float BeforeMessage = 2;
    const int Raised = 100;

    static readonly string[] Cards = ["Opponent/OpponentGrid_1", "Opponent/OpponentGrid_2", "Opponent/OpponentGrid_3", "Player/PlayerGrid", "flipButton"];
    static readonly string[] CardsAndSynergies = [.. Cards, "Player/PlayerSynergySystem", "Opponent/OppSynergySystem", "sentientPanel"];

    readonly List<Panel> _raised = [];
    PreFightScreen _page = null!;
    OpponentGridManager _rivals = null!;
    Node _dark = null!, _darkToTap = null!, _hand = null!, _synergyButton = null!, _overclock = null!;
    Routine? _explanation;

    /// <summary>Whether the player may turn the cards over. The hand asks for it.</summary>
    public bool LetsFlip => !IsRunning || _hand.On;

    /// <summary>What is being explained.</summary>
    public eSecondaryFtue Current { get; private set; }

    public bool IsRunning => Current != eSecondaryFtue.NONE;

    protected override void OnCreate()
    {
        _page = Node.Own<PreFightScreen>();
        _rivals = Node["Center/Opponent"].Own<OpponentGridManager>();
        _dark = Node["Center/TransparentPanel"];
        _darkToTap = Node["Center/SecFTUETransPanel"];
        _hand = Node["Center/Opponent/HandSwipe"];
        _synergyButton = Node["Center/Player/PlayerSynergySystem/PlayerSynBg"];
        _overclock = Node["Center/Buttons/OverClock"];
    }

    /// <summary>Begins the first explanation that is due, if any.</summary>
    public void Begin()
    {
        bool rivalsHaveSynergy = ChosenFight.Now.RivalsSynergy != ePassiveSkills.None;
        bool bothHaveSynergy = rivalsHaveSynergy && ChosenFight.Now.PlayersSynergy != ePassiveSkills.None;
        if (bothHaveSynergy && Explained.SynergyOPP_Player_AlertShown == 0)
            CompareSynergies();
        else if (rivalsHaveSynergy && !bothHaveSynergy && Explained.SynergyAlertShown == 0)
            PointToSynergies();
        else if (BeforeFightScreen.IsOpponentHavingSupportCard() && Explained.SupportAlertShown == 0)
            _explanation = Run(ExplainSupportCards());
        else if (BeforeFightScreen.IsOpponentBoosted() && Explained.BoostAlertShown == 0)
            _explanation = Run(ExplainOverclocking());
    }

    /// <summary>Ends the explanation, also when the player leaves in the middle of it.</summary>
    public void End()
    {
        if (!IsRunning)
            return;

        _explanation?.Stop();
        Current = eSecondaryFtue.NONE;
        _dark.On = _darkToTap.On = _hand.On = _synergyButton["synergybtnCTA"].On = false;
        _synergyButton.Own<TweenScale>().Enabled = false;
        _synergyButton.Own<TweenScale>().Reset();
        _raised.ForEach(panel => panel.Depth -= Raised);
        _raised.Clear();
        QuestMenuController.Instance?.ShowQuestMenuButton();
    }

    [Press("SecFtueTransBgBtn")]
    void TapToContinue() => End();

    void CompareSynergies()
    {
        Explained.SynergyOPP_Player_AlertShown = 1;
        Dim(eSecondaryFtue.OPP_PLAYER_SYNERGY_ALERT, _darkToTap, CardsAndSynergies);
        Type("ui_both_synergies");
    }

    /// <summary>Lasts until the player leaves the page, preferably for the team editor, or presses what is dark.</summary>
    void PointToSynergies()
    {
        Explained.SynergyAlertShown = Explained.SynergyOPP_Player_AlertShown = 1;
        Dim(eSecondaryFtue.OPP_SYNERGY_ALERT, _darkToTap, CardsAndSynergies);
        Type("synergy_ftue_01");
        _synergyButton["synergybtnCTA"].On = true;
        _synergyButton.Own<TweenScale>().PlayForward();
    }

    IEnumerable<Wait> ExplainSupportCards()
    {
        Explained.SupportAlertShown = 1;
        Dim(eSecondaryFtue.OPP_POWER_CARD_ALERT, _dark, Cards);
        yield return Wait.Seconds(BeforeMessage);
        yield return Wait.For(Ask("PowerCardAlert_heading", "PowerCardAlert", Texts.Capitals("ok_text"), canClose: false));
        Count("Powercard_Alert_1;Ok");
        foreach (Wait step in WaitForFlip())
            yield return step;
        _rivals.AnimatePowedCardIcon();
        Count("Powercard_Swipe");
        foreach (Wait step in WaitForFlip())        // back, after a look of any length
            yield return step;

        string message = BeforeFightScreen.IsPlayerHavingSupportCard() ? "PowerCardAlert2A" : "PowerCardAlert2";
        Task<bool> answer = Ask("PowerCardAlert_heading2", message, Texts.Of("PowerCardStore_button"), canClose: true);
        yield return Wait.For(answer);
        bool goesToShop = answer.Result;
        Count(goesToShop ? "Powercard_Alert_2;Powercard_Store" : "Powercard_Alert_2;Close");
        End();
        if (goesToShop)
            ShopScreen.Open(ShopScreen.ShopType.shopSupportCard);
    }

    /// <summary>Afterwards the player can overclock cards, too, and needs no explanation of support cards.</summary>
    IEnumerable<Wait> ExplainOverclocking()
    {
        Explained.BoostAlertShown = 1;
        Dim(eSecondaryFtue.OPP_BOOST_ALERT, _dark, Cards);
        yield return Wait.Seconds(BeforeMessage);
        foreach (Wait step in WaitForFlip())
            yield return step;
        _rivals.AnimatePowedCardBoostIcon();
        Count("Boost_Swipe");
        foreach (Wait step in WaitForFlip())
            yield return step;

        Task<bool> answer = Ask("OverClockedPowerCardAlert_heading", "OverClockedPowerCardAlert", Texts.Capitals("ok_text"), canClose: true);
        yield return Wait.For(answer);
        Count(answer.Result ? "Boost_Alert;Ok" : "Boost_Alert;Close");
        Explained.SupportAlertShown = 1;
        _overclock.On = _overclock["OverClockBtnAnim"].On = true;
        End();
    }

    IEnumerable<Wait> WaitForFlip()
    {
        _hand.On = true;
        bool side = _page.ShowsSupport;
        while (_page.ShowsSupport == side)
            yield return Wait.Step;
        _hand.On = false;
    }

    void Dim(eSecondaryFtue alert, Node dark, string[] except)
    {
        Current = alert;
        dark.On = true;
        _raised.AddRange(except.Select(part => Node.Find<Panel>("Center/" + part)));
        _raised.ForEach(panel => panel.Depth += Raised);
        QuestMenuController.Instance?.HideQuestMenuButtion();
    }

    void Type(string term)
    {
        Node label = _darkToTap["opp_player_synergy_msg"];
        label.Own<Label>().Text = Texts.Of(term);
        label.Own<TypeEffect>().Enabled = true;
    }

    /// <summary>Shows a message. The task ends with whether the player has pressed the button, and not closed the message.</summary>
    static Task<bool> Ask(string title, string message, string button, bool canClose)
    {
        TaskCompletionSource<bool> answer = new();
        PopUpController.Instance.ShowMsgPopUp(new(Texts.Of(title), Texts.Of(message))
        {
            Buttons = [new(button, Press: () => answer.TrySetResult(true))],
            CanClose = canClose,
            Closed = () => answer.TrySetResult(false),
        });
        return answer.Task;
    }

    static void Count(string what) => Analytics.Send("FTUE_2", what);
}
