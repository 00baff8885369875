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

    /// <summary>The blows and specials that have knocked out the rivals.</summary>
    public readonly List<eCharacterState> Finishers = [];

    /// <summary>How many rivals a third special has knocked out, since the achievement for it was last earned.</summary>
    public int BeatenByThirdSpecial;

    public readonly Wounds Wounds = new();

    /// <summary>The text key of the reason that is shown for the defeat; null until it is shown.</summary>
    public string? Reason;

    /// <summary>The reasons that were shown after earlier fights.</summary>
    public readonly List<string> Told = [];

    public static FightAnalysisData Instance => App.State<FightAnalysisData>();

    /// <summary>The player's robots that take part, in their places.</summary>
    public List<RobotFightAnalysis> Players => TakingPart(m_objUserRobotAnalysisData);
    public List<RobotFightAnalysis> Opponents => TakingPart(m_objOpponentRobotAnalysisData);

    /// <summary>The player's robot in the ring.</summary>
    internal RobotFightAnalysis Player => m_objUserRobotAnalysisData[m_iSelectedPlayerRobotIdx];
    internal RobotFightAnalysis Rival => m_objOpponentRobotAnalysisData[m_iSelectedOppRobotIdx];

    /// <summary>How often the player's robots did something, all together.</summary>
    public int this[Tally what] => m_objUserRobotAnalysisData.Sum(robot => robot[what]);

    /// <summary>How many specials the player has used.</summary>
    public int Specials => this[Tally.FirstSpecials] + this[Tally.SecondSpecials] + this[Tally.ThirdSpecials];

    /// <summary>Forgets the last fight.</summary>
    public void ResetAnalysisData()
    {
        LastFight.End = FightEnd.None;
        m_objUserRobotAnalysisData = EmptyTeam();
        m_objOpponentRobotAnalysisData = EmptyTeam();
        m_fFightTime = m_iSelectedPlayerRobotIdx = m_iSelectedOppRobotIdx = BeatenByThirdSpecial = 0;
        Finishers.Clear();
        Wounds.Clear();
        if (Reason != null)
            Told.Add(Reason);
        Reason = null;
    }

    static RobotFightAnalysis[] EmptyTeam() => [.. Enumerable.Range(0, Garage.TeamSize).Select(place => new RobotFightAnalysis(place))];

    static List<RobotFightAnalysis> TakingPart(RobotFightAnalysis[] team) => [.. team.Where(robot => robot.Card != null)];
}
