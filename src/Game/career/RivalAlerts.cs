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
    Routine? _explanation;

    PreFightScreen Page => Node.Own<PreFightScreen>();
    Node Dark => Node["Center/TransparentPanel"];
    Node DarkToTap => Node["Center/SecFTUETransPanel"];
    Node Hand => Node["Center/Opponent/HandSwipe"];
    Node SynergyButton => Node["Center/Player/PlayerSynergySystem/PlayerSynBg"];
    Node Overclock => Node["Center/Buttons/OverClock"];

    /// <summary>Whether the player may turn the cards over. The hand asks for it.</summary>
    public bool LetsFlip => !IsRunning || Hand.On;

    /// <summary>What is being explained.</summary>
    public eSecondaryFtue Current { get; private set; }

    public bool IsRunning => Current != eSecondaryFtue.NONE;

    /// <summary>Begins the first explanation that is due, if any.</summary>
    public void Begin()
    {
        bool rivalsHaveSynergy = Page.Fight.RivalsSynergy != ePassiveSkills.None;
        bool bothHaveSynergy = rivalsHaveSynergy && Page.Fight.PlayersSynergy != ePassiveSkills.None;
        if (bothHaveSynergy && !Explained.BothSynergies)
            CompareSynergies();
        else if (rivalsHaveSynergy && !bothHaveSynergy && !Explained.RivalsSynergy)
            PointToSynergies();
        else if (Page.IsOpponentHavingSupportCard() && !Explained.RivalsSupport)
            _explanation = Run(ExplainSupportCards());
        else if (Page.IsOpponentBoosted() && !Explained.RivalsOverclocking)
            _explanation = Run(ExplainOverclocking());
    }

    /// <summary>Ends the explanation, also when the player leaves in the middle of it.</summary>
    public void End()
    {
        if (!IsRunning)
            return;

        _explanation?.Stop();
        Current = eSecondaryFtue.NONE;
        Dark.On = DarkToTap.On = Hand.On = SynergyButton["synergybtnCTA"].On = false;
        SynergyButton.Own<TweenScale>().Enabled = false;
        SynergyButton.Own<TweenScale>().Reset();
        _raised.ForEach(panel => panel.Depth -= Raised);
        _raised.Clear();
        Page.Refresh();
    }

    /// <summary>Ends an explanation that only waits for a press. Keys press a card, because they cannot reach what is dark.</summary>
    [Press("SecFtueTransBgBtn")]
    public void TapToContinue()
    {
        if (DarkToTap.On)
            End();
    }

    void CompareSynergies()
    {
        Explained.BothSynergies = true;
        Dim(eSecondaryFtue.OPP_PLAYER_SYNERGY_ALERT, DarkToTap, CardsAndSynergies);
        Type("ui_both_synergies");
    }

    /// <summary>Lasts until the player leaves the page, preferably for the team editor, or presses what is dark.</summary>
    void PointToSynergies()
    {
        Explained.RivalsSynergy = Explained.BothSynergies = true;
        Dim(eSecondaryFtue.OPP_SYNERGY_ALERT, DarkToTap, CardsAndSynergies);
        Type("synergy_ftue_01");
        SynergyButton["synergybtnCTA"].On = true;
        SynergyButton.Own<TweenScale>().PlayForward();
    }

    IEnumerable<Wait> ExplainSupportCards()
    {
        Explained.RivalsSupport = true;
        Dim(eSecondaryFtue.OPP_POWER_CARD_ALERT, Dark, Cards);
        yield return Wait.Seconds(BeforeMessage);
        yield return Wait.For(Ask("PowerCardAlert_heading", "PowerCardAlert", Texts.Capitals("ok_text"), canClose: false));
        Statistics.Note("FTUE_2", "Powercard_Alert_1", "Ok");
        foreach (Wait step in WaitForFlip())
            yield return step;
        Page.RivalsBacks.ForEach(card => card.AnimatePowerCardSymbolforOpponent());
        Statistics.Note("FTUE_2", "Powercard_Swipe");
        foreach (Wait step in WaitForFlip())        // back, after a look of any length
            yield return step;

        string message = BeforeFightScreen.IsPlayerHavingSupportCard() ? "PowerCardAlert2A" : "PowerCardAlert2";
        Task<bool> answer = Ask("PowerCardAlert_heading2", message, Texts.Of("PowerCardStore_button"), canClose: true);
        yield return Wait.For(answer);
        bool goesToShop = answer.Result;
        Statistics.Note("FTUE_2", "Powercard_Alert_2", goesToShop ? "Powercard_Store" : "Close");
        End();
        if (goesToShop)
            ShopScreen.Open(ShopScreen.ShopType.shopSupportCard);
    }

    /// <summary>Afterwards the player can overclock cards, too, and needs no explanation of support cards.</summary>
    IEnumerable<Wait> ExplainOverclocking()
    {
        Explained.RivalsOverclocking = true;
        Dim(eSecondaryFtue.OPP_BOOST_ALERT, Dark, Cards);
        yield return Wait.Seconds(BeforeMessage);
        foreach (Wait step in WaitForFlip())
            yield return step;
        Page.RivalsBacks.ForEach(card => card.AnimateBoostPowerTextforOpponent());
        Statistics.Note("FTUE_2", "Boost_Swipe");
        foreach (Wait step in WaitForFlip())
            yield return step;

        Task<bool> answer = Ask("OverClockedPowerCardAlert_heading", "OverClockedPowerCardAlert", Texts.Capitals("ok_text"), canClose: true);
        yield return Wait.For(answer);
        Statistics.Note("FTUE_2", "Boost_Alert", answer.Result ? "Ok" : "Close");
        Explained.RivalsSupport = true;
        Overclock["OverClockBtnAnim"].On = true;
        End();
    }

    IEnumerable<Wait> WaitForFlip()
    {
        Hand.On = true;
        bool side = Page.ShowsSupport;
        while (Page.ShowsSupport == side)
            yield return Wait.Step;
        Hand.On = false;
    }

    void Dim(eSecondaryFtue alert, Node dark, string[] except)
    {
        Current = alert;
        dark.On = true;
        _raised.AddRange(except.Select(part => Node.Find<Panel>("Center/" + part)));
        _raised.ForEach(panel => panel.Depth += Raised);
        Page.Refresh();
    }

    void Type(string term)
    {
        Node label = DarkToTap["opp_player_synergy_msg"];
        label.Own<Label>().Text = Texts.Of(term);
        label.Own<TypeEffect>().Enabled = true;
    }

    /// <summary>Shows a message. The task ends with whether the player has pressed the button, and not closed the message.</summary>
    static Task<bool> Ask(string title, string message, string button, bool canClose)
    {
        TaskCompletionSource<bool> answer = new();
        PopUpController.Show(new(Texts.Of(title), Texts.Of(message))
        {
            Buttons = [new(button, Press: () => answer.TrySetResult(true))],
            CanClose = canClose,
            Closed = () => answer.TrySetResult(false),
        });
        return answer.Task;
    }
}
