namespace Clankdown.Game;

/// <summary>
/// The result of a fight (victory screen, also shown after a defeat). Everything is paid and saved before the animation begins. Any press skips to its end.
/// </summary>
public sealed partial class WinScreen : ResultScreen
{
    const float SecondsToRead = 1.2f;       // a press cannot close it sooner: players who are still attacking would never see it

    FightResult? _result;
    ResultCard[] _cards = [];

    bool IsExhibition => Fight.Terms.Mode == eGameModes.EXHIBITION;
    bool IsChallenge => Fight.Terms.Mode == eGameModes.CHALLENGES;

    public override void GetAllHandler()
    {
        base.GetAllHandler();
        FindFigures();
        _cards = [.. Garage.Instance.Team.Select(CardOf)];
    }

    public override void ShowScreen()
    {
        base.ShowScreen();
        UpdateScreen();
        if (!IsChallenge && DailyExhibitionSystem.instance?.currentExhibition is { playerCardInfo: { } own, opponentCardInfo: { } rival })
            Analytics.Send("DE_Fight_Result", $"{own.m_strRobotName};{rival.m_strRobotName}");
        HideFigures();
        Begin(IsExhibition ? ShowTitleAlone() : ShowFigures().Concat(ShowCards()).Concat(CountBoosts()).Concat(FillBars()));
    }

    /// <summary>Shows the fight's result, which has been saved already.</summary>
    public void UpdateScreen()
    {
        _result = Fight.Result;
        ShowTitle("[FBC442]");
        if (_result != null)
            FillFigures(_result);
    }

    /// <summary>The result of an exhibition has no animation to skip. Any press closes it once it can be read.</summary>
    public override void SkipAnimation()
    {
        if (!IsExhibition)
            base.SkipAnimation();
    }

    [Press("forwardbtn")]
    void GoToPrefightScreen() => GotoRewardScreen();

    protected override void Leave()
    {
        if (IsChallenge)
            ChallengesQNA.SendQNA(ChallengesQNA.CH_FIGHT_RESULT);
        if (Course.IsAt(Lesson.SecondFight))
            Analytics.Send("FTUE", "Fight_Next_2");
        if (TrialFight.Next is { } trial)
        {
            Fight.Leave();
            trial.Start();
            return;
        }
        GoToMenu(Fight.Terms.Mode switch
        {
            eGameModes.CHALLENGES => MenuScreenNames.CHALLENGE_RESULT_SCREEN,
            eGameModes.EXHIBITION => Fight.Terms.WayBack,
            _ => MenuScreenNames.PREFIGHT_SCREEN,
        }, withAdvert: true);
    }

    protected override void ShowEnd()
    {
        SettleFigures();
        foreach (ResultCard card in _cards)
            card.ShowEnd();
    }

    IEnumerable<Wait> ShowTitleAlone()
    {
        yield return Slam();
        if (DailyExhibitionSystem.instance?.currentExhibition is { IsWaitingForClaim: true } exhibition)
        {
            Node pay = Node["Center/exhibition_pay"];
            Write(pay, Texts.Say($"exhibition_pay_waits|{Currency.DigiPoints(exhibition.Reward)}"));
            pay.Replay();
        }
        if (!Fight.Report.IsWon)
        {
            Node why = Node["Center/exhibition_why"];
            Write(why, new LostFight(Fight.Report).TellReason());
            why.Replay();
        }
        yield return Wait.Seconds(SecondsToRead);
        AnyKey anyKey = Node["Bottom/press_key"].Add<AnyKey>();
        anyKey.TakesEscape = true;
        anyKey.Offer(GotoRewardScreen);
    }

    ResultCard CardOf(PlayerRobotCardInfo robot, int place)
    {
        ResultCard card = Node[$"Center/CardBg{place + 1}"].Add<ResultCard>();
        card.Prepare(robot);
        return card;
    }
}
