namespace Clankdown.Rules;

/// <summary>The report of the last fight: its result page shows it, and tasks, challenges and achievements are judged by it.</summary>
public sealed class FightAnalysisData
{
    public RobotFightAnalysis[] m_objUserRobotAnalysisData = EmptyTeam();
    public RobotFightAnalysis[] m_objOpponentRobotAnalysisData = EmptyTeam();

    /// <summary>How long the fight took.</summary>
    public float m_fFightTime;

    public int m_iSelectedPlayerRobotIdx;
    public int m_iSelectedOppRobotIdx;
    public bool m_bHPUsedFinishOPP;
    public bool m_bLPUsedFinishOPP;
    public bool m_bSpecialOneUsedFinishOPP;
    public bool m_bSpecialTwoUsedFinishOPP;
    public bool m_bSpecialThreeUsedFinishOPP;

    /// <summary>How often the player has tagged a robot out before it was knocked out.</summary>
    public int Tags;

    /// <summary>How many blows of the player met a shield.</summary>
    public int Countered;

    public readonly Wounds Wounds = new();

    /// <summary>How many rivals a third special has knocked out, since the achievement for it was last earned.</summary>
    public int BeatenByThirdSpecial;

    /// <summary>How many specials of the rivals the player has not defended against.</summary>
    public int Unanswered;

    /// <summary>How many arrows appeared after the player's combos, and how many of them were followed.</summary>
    public int Arrows, ArrowsFollowed;

    /// <summary>Whether the player broke the rule of a challenge's fight.</summary>
    public bool m_GameModifierFailed;

    /// <summary>The text key of the reason that is shown for the defeat; null until it is shown.</summary>
    public string? Reason;

    /// <summary>The reasons that were shown after earlier fights.</summary>
    public readonly List<string> Told = [];

    public static FightAnalysisData Instance => App.State<FightAnalysisData>();

    /// <summary>The player's robots that take part, in their places.</summary>
    public List<RobotFightAnalysis> Players => TakingPart(m_objUserRobotAnalysisData);
    public List<RobotFightAnalysis> Opponents => TakingPart(m_objOpponentRobotAnalysisData);

    /// <summary>The player's robot in the ring.</summary>
    internal RobotFightAnalysis User => m_objUserRobotAnalysisData[m_iSelectedPlayerRobotIdx];

    /// <summary>Forgets the last fight.</summary>
    public void ResetAnalysisData()
    {
        LastFight.End = FightEnd.None;
        m_objUserRobotAnalysisData = EmptyTeam();
        m_objOpponentRobotAnalysisData = EmptyTeam();
        m_fFightTime = m_iSelectedPlayerRobotIdx = m_iSelectedOppRobotIdx = Tags = Countered = BeatenByThirdSpecial = Unanswered = Arrows = ArrowsFollowed = 0;
        m_bHPUsedFinishOPP = m_bLPUsedFinishOPP = m_GameModifierFailed = false;
        m_bSpecialOneUsedFinishOPP = m_bSpecialTwoUsedFinishOPP = m_bSpecialThreeUsedFinishOPP = false;
        if (Reason != null)
            Told.Add(Reason);
        Reason = null;
        Wounds.Clear();
    }

    // these count, each for the robot in the ring
    public void SetBlocked() => User.m_iTotalBlocked++;
    public void SetTotalBlockedSuccessfully() => User.m_iTotalBlockedSuccessfully++;
    public void SetTotalHitsTaken() => User.m_iTotalHitsTaken++;
    public void SetLightAttack() => User.m_iTotalLightAttacks++;
    public void SetHeavyAttack() => User.m_iTotalHeavyAttacks++;
    public void SetMissOppUsingLightAttack() => User.m_iMissedLPCount++;
    public void SetMissOppUsingHeavyAttack() => User.m_iMissedHPCount++;

    /// <summary>The player has performed a special, counted from 1, on a rival with this much health left.</summary>
    public void SetSpecialPerformed(int special, float healthPercentage)
    {
        User.SPDataList[special - 1].m_iSPPerformed++;
        RobotFightAnalysis.SPData suffered = m_objOpponentRobotAnalysisData[m_iSelectedOppRobotIdx].SPDataList[special - 1];
        suffered.m_iHPWhenSPPerformedInPercentage = Math.Min(suffered.m_iHPWhenSPPerformedInPercentage, healthPercentage);
    }

    /// <summary>The player has finished a rival, with this much health left.</summary>
    public void KnockDown(eCharacterState deed, float healthPercentage)
    {
        m_bLPUsedFinishOPP |= deed.IsLight();
        m_bHPUsedFinishOPP |= deed.IsHeavy();
        m_bSpecialOneUsedFinishOPP |= deed == eCharacterState.SP1;
        m_bSpecialTwoUsedFinishOPP |= deed == eCharacterState.SP2;
        m_bSpecialThreeUsedFinishOPP |= deed == eCharacterState.SP3;
        User.m_fHPRemainingInPercentage = Math.Max(User.m_fHPRemainingInPercentage, healthPercentage);
    }

    public bool IsNoDamageTaken() => GetTotalHitsTaken() == 0;
    public int GetTotalHitsTaken() => Sum(robot => robot.m_iTotalHitsTaken);
    public int GetTotalBlocked() => Sum(robot => robot.m_iTotalBlocked);
    public int GetTotalSuccessfullyBlocked() => Sum(robot => robot.m_iTotalBlockedSuccessfully);
    public int GetTotalHeavyAttackUsed() => Sum(robot => robot.m_iTotalHeavyAttacks);
    public int GetTotalLightAttackUsed() => Sum(robot => robot.m_iTotalLightAttacks);
    public int GetTotalHeavyMissed() => Sum(robot => robot.m_iMissedHPCount);
    public int GetTotalLightMissed() => Sum(robot => robot.m_iMissedLPCount);
    public int GetSpecialMoveOnePerformed() => Sum(robot => robot.SPDataList[0].m_iSPPerformed);
    public int GetSpecialMoveTwoPerformed() => Sum(robot => robot.SPDataList[1].m_iSPPerformed);
    public int GetSpecialMoveThreePerformed() => Sum(robot => robot.SPDataList[2].m_iSPPerformed);
    public bool IsFightWithoutSpecial() => Sum(robot => robot.TotalSPPerformed()) == 0;

    public bool IsPlayerHealthRemainingSatisfy(float percent) => Array.Exists(m_objUserRobotAnalysisData, robot => robot.m_fHPRemainingInPercentage >= percent);

    /// <summary>Specials count from 0 here.</summary>
    public bool IsOppHealthRemainingSPSatisfy(float percent, int special) =>
        Array.Exists(m_objOpponentRobotAnalysisData, robot => robot.SPDataList[special].m_iHPWhenSPPerformedInPercentage <= percent);

    static RobotFightAnalysis[] EmptyTeam() => [.. Enumerable.Range(0, Garage.TeamSize).Select(place => new RobotFightAnalysis(place))];

    static List<RobotFightAnalysis> TakingPart(RobotFightAnalysis[] team) => [.. team.Where(robot => robot.Card != null)];

    int Sum(Func<RobotFightAnalysis, int> count) => m_objUserRobotAnalysisData.Sum(count);
}
