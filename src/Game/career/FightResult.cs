namespace Clankdown.Game;

/// <summary>
/// What a fight has brought. All of it is worked out and saved as one before the result screen moves anything, so a game that is closed meanwhile
/// loses nothing and pays nothing twice; the screen only plays back what stands here.
/// </summary>
public sealed partial class FightResult
{
    public readonly bool bGameWon = GameStateMachine.State == GameState.GameWon;

    /// <summary>By place in the team.</summary>
    public readonly DisplayParam[] Robots = [new(), new(), new()];

    FightResult() { }

    static GameProgressionController Career => GameProgressionController.Instance;

    /// <summary>A fight of the career: it pays, teaches and, when won, leads on.</summary>
    public static FightResult OfCareer()
    {
        using IDisposable one = Prefs.Together();
        FightResult result = new();
        result.PayDigiPoints(withAdvert: true);
        if (result.bGameWon)
            Globals.NoOfAttemptsForSameFight = 0;
        result.Teach(result.UpadateParams);
        result.RegisterQNA();
        if (result.bGameWon)
            CareerAdvance.AfterWin();
        else
            Globals.m_eFightEndStatus = eFightEndStatus.FIGHT_LOSE;
        result.TellRecords();
        return result;
    }

    /// <summary>The first fight of the tutorial: the robots learn nothing yet, and few hear of it.</summary>
    public static FightResult OfFirstFight()
    {
        using IDisposable one = Prefs.Together();
        FightResult result = new();
        result.PayDigiPoints(withAdvert: false);
        result.RegisterLessonQNA();
        if (result.bGameWon)
            CareerAdvance.AfterWin(isFirstFight: true);
        else
            Globals.m_eFightEndStatus = eFightEndStatus.FIGHT_LOSE;
        result.TellRecords();
        return result;
    }

    /// <summary>A fight of a challenge: it pays and teaches; the career stays where it is.</summary>
    public static FightResult OfChallenge()
    {
        using IDisposable one = Prefs.Together();
        FightResult result = new();
        FightAnalysisData fight = FightAnalysisData.Instance;
        (fight.m_fFightTime, fight.m_ePlayerWon) = (StatsData.Instance.m_FightTime, result.bGameWon ? ePlayerType.USER_ROBOT : ePlayerType.OPPONENT_ROBOT);
        if (!fight.m_GameModifierFailed)
            CRewardConditions.Instance.checkRewardConditions();
        result.PayChallenge();
        result.Teach(result.UpadateParamsForChallenges);
        Globals.m_eFightEndStatus = eFightEndStatus.CHALLENGE_FIGHT_OVER;
        return result;
    }

    void TellRecords() => StatsData.Instance.AchievementFightCompleted(bGameWon, StatsData.Instance.m_FightTime);

    void Teach(Action<PlayerRobotCardInfo, DisplayParam> update)
    {
        foreach ((int place, PlayerRobotCardInfo robot) in Career.m_objCurrentPlayerRobotCardInfoList.Take(Robots.Length).Index())
            update(robot, Robots[place]);
    }
}
