namespace Clankdown.Rules;

/// <summary>
/// The record of one fight: what was chosen, what has happened, and how it has ended. <see cref="TagTeamController"/> begins it, and the fight writes it.
/// Pay, tasks, challenges, achievements and advice are worked out from it.
/// </summary>
/// <param name="last">The record of the fight before.</param>
public sealed class FightAnalysisData(ChosenFight chosen, FightAnalysisData? last = null)
{
    const int MostRewards = 3;
    const int BlowsOfATry = 10;

    public ChosenFight Chosen = chosen;

    public FightEnd End;

    public readonly RobotFightAnalysis[] m_objUserRobotAnalysisData = EmptyTeam();
    public readonly RobotFightAnalysis[] m_objOpponentRobotAnalysisData = EmptyTeam();

    /// <summary>How long the fight took.</summary>
    public float m_fFightTime;

    public int m_iSelectedPlayerRobotIdx;
    public int m_iSelectedOppRobotIdx;

    /// <summary>The rivals that were knocked out, in their order.</summary>
    public readonly List<BeatenRival> Beaten = [];

    /// <summary>How often each skill of the player's robots was triggered, and those that had a part in knocking out a rival.</summary>
    public readonly Dictionary<ePassiveSkills, int> Skills = [];
    public readonly List<ePassiveSkills> KnockOutSkills = [];

    public readonly Wounds Wounds = new();

    /// <summary>The text key of the reason that is shown for the defeat; null until it is shown.</summary>
    public string? Reason;

    /// <summary>The reasons that were shown after earlier fights.</summary>
    public readonly List<string> Told = last?.AllTold ?? [];

    /// <summary>The rewards of a challenge that it has newly won, by their index, and the big prize that came with them.</summary>
    public readonly bool[] RewardsWon = new bool[MostRewards];
    public eRobotCardName BigPrize = eRobotCardName.none;

    public bool IsWon => End == FightEnd.Won;

    /// <summary>Whether the player has struck often enough to say that they wanted to win.</summary>
    public bool HasTried => this[Tally.LightBlows] + this[Tally.HeavyBlows] >= BlowsOfATry;

    /// <summary>Its place in the career; null for other fights.</summary>
    public CareerPlace? Place => (Chosen as CareerFight)?.Place;

    /// <summary>The place of a won fight of the career; null after any other.</summary>
    public CareerPlace? WonPlace => IsWon ? Place : null;

    /// <summary>The place of a lost fight of the career; null after any other.</summary>
    public CareerPlace? LostPlace => End is FightEnd.Lost or FightEnd.TimeUp ? Place : null;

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

    List<string> AllTold => Reason == null ? Told : [.. Told, Reason];

    static RobotFightAnalysis[] EmptyTeam() => [.. Enumerable.Range(0, PlayerGameData.TeamSize).Select(place => new RobotFightAnalysis(place))];

    static List<RobotFightAnalysis> TakingPart(RobotFightAnalysis[] team) => [.. team.Where(robot => robot.Card != null)];
}

/// <summary>How a rival was knocked out.</summary>
/// <param name="By">The player's blow or special.</param>
/// <param name="PlayersHealth">What the player's robot had left of its own, as a share.</param>
/// <param name="WasLast">Whether no other robot was left to come in.</param>
public readonly record struct BeatenRival(eCharacterState By, RobotFightAnalysis Player, RobotFightAnalysis Rival, float PlayersHealth, bool WasLast);

public enum FightEnd
{
    /// <summary>The fight is still running.</summary>
    None,
    Won,
    Lost,

    /// <summary>The time limit has run out, which loses the fight, too.</summary>
    TimeUp,

    /// <summary>The player has left it: nothing is paid.</summary>
    Left,
}
