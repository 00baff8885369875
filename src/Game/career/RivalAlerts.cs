namespace Clankdown.Game;

/// <summary>
/// Explains before a fight what rivals can have, each once, when they first have it: a synergy, support cards, and cards that count double.
/// A visit brings one explanation at most. <see cref="FtueMenu"/> shows it, as it shows the lessons.
/// </summary>
public sealed class RivalAlerts : Component
{
    const float BeforeMessage = 2;

    static readonly string[] Cards = ["OpponentGrid_1", "OpponentGrid_2", "OpponentGrid_3", "PlayerGrid", "flipButton"];
    static readonly string[] CardsAndSynergies = [.. Cards, "PlayerSynergySystem", "OppSynergySystem", "sentientPanel"];

    Routine? _explanation;

    static FtueMenu Display => FtueMenu.InScene!;
    static Node Hand => Display.Hints["TurnCards/Center/Pointer"];

    PreFightScreen Page => Node.Own<PreFightScreen>();
    Node Overclock => Node["OverClock"];

    /// <summary>Whether the player may turn the cards over. The hand asks for it.</summary>
    public bool LetsFlip => !IsRunning || Hand.On;

    /// <summary>What is being explained.</summary>
    public eSecondaryFtue Current { get; private set; }

    public bool IsRunning => Current != eSecondaryFtue.NONE;

    /// <summary>Begins the first explanation that is due, if any.</summary>
    public void Begin()
    {
        bool rivalsHaveSynergy = Page.Fight.Rivals.Synergy != ePassiveSkills.None;
        bool bothHaveSynergy = rivalsHaveSynergy && Page.Fight.Players.Synergy != ePassiveSkills.None;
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
        Hand.On = false;
        Display.HideMenuFtue();
        Page.Refresh();
    }

    /// <summary>Ends an explanation that only waits for a press. Keys press a card, because they cannot reach what is dark.</summary>
    public void TapToContinue()
    {
        if (Current is eSecondaryFtue.OPP_SYNERGY_ALERT or eSecondaryFtue.OPP_PLAYER_SYNERGY_ALERT)
            End();
    }

    void CompareSynergies()
    {
        Explained.BothSynergies = true;
        Show(eSecondaryFtue.OPP_PLAYER_SYNERGY_ALERT, "BothSynergies", CardsAndSynergies);
    }

    /// <summary>Lasts until the player leaves the page, preferably for the team editor, or presses what is dark.</summary>
    void PointToSynergies()
    {
        Explained.RivalsSynergy = Explained.BothSynergies = true;
        Show(eSecondaryFtue.OPP_SYNERGY_ALERT, "RivalsSynergy", CardsAndSynergies);
        Display.Show("RivalsSynergy", FtueMenu.Pointer);
    }

    IEnumerable<Wait> ExplainSupportCards()
    {
        Explained.RivalsSupport = true;
        Show(eSecondaryFtue.OPP_POWER_CARD_ALERT, "TurnCards", Cards);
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
        Show(eSecondaryFtue.OPP_BOOST_ALERT, "TurnCards", Cards);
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

    /// <param name="name">That of its node in content/screens/FtueMenu.xml.</param>
    /// <param name="lit">What stays bright.</param>
    void Show(eSecondaryFtue alert, string name, string[] lit)
    {
        Current = alert;
        Display.Explain(name, lit.Select(part => Node.Find<Panel>(part)));
        Page.Refresh();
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
