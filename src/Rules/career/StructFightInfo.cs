namespace Clankdown.Rules;

/// <summary>A fight: its rivals and what it pays. Those of the career are the rows of fights.csv.</summary>
public class StructFightInfo
{
    public eFightNumber m_efightNumber;
    public int m_iMaxXPGainInFight;
    public int m_iCoinsGain;
    public List<StructOpponenetRobotInfo> m_ListOpponenetRobotInfo = [];

    public List<StructOpponenetRobotInfo> Opponents => m_ListOpponenetRobotInfo;
    public int m_iNoOfOpponents => Opponents.Count;

    /// <summary>The table has the average health and power of the team. Robots that are stronger in roster.csv get more of it.</summary>
    public static StructFightInfo Read(Row row)
    {
        StructFightInfo fight = new();
        row.Enum("fight", out fight.m_efightNumber);
        row.Int("max_xp", out fight.m_iMaxXPGainInFight);
        row.Int("coins", out fight.m_iCoinsGain);
        row.Float("health", out float health);
        row.Float("power", out float power);

        List<StructRobotBasicInfo> team = RobotsOf(row);
        foreach (StructRobotBasicInfo robot in team)
        {
            float healthShare = robot.health / team.Average(other => other.health);
            float powerShare = robot.damage / team.Average(other => other.damage);
            fight.Opponents.Add(StructOpponenetRobotInfo.Read(row, robot, health * healthShare, power * powerShare));
        }
        return fight;
    }

    /// <summary>The robots of the team, as roster.csv has them.</summary>
    protected static List<StructRobotBasicInfo> RobotsOf(Row fight)
    {
        fight.Enums("robots", out List<eRobotCardName> names);
        return [.. names.Select(RobotCatalogue.Instance.Find).OfType<StructRobotBasicInfo>()];
    }

    /// <summary>The rivals, as they step into the ring.</summary>
    /// <param name="extraHealth">How much more health than usual they have, as a share. Their power grows by half of it.</param>
    public List<RivalRobotCardInfo> MakeTeam(float extraHealth = 0) =>
        [.. Opponents.Select(row => row.MakeCard(healthFactor: 1 + extraHealth, powerFactor: 1 + extraHealth / 2))];

    public override string ToString() =>
        $"m_efightNumber {m_efightNumber} m_iNoOfOpponents {m_iNoOfOpponents} m_iMaxXPGainInFight {m_iMaxXPGainInFight} m_iCoinsGain {m_iCoinsGain} \n"
        + string.Concat(m_ListOpponenetRobotInfo.Select(robot => robot + "\n"));
}

/// <summary>Fights of a ladder.</summary>
public enum eFightNumber
{
    INVALID_INDEX = -1,
    ANY_FIGHT = -1,
    Fight1,
    Fight2,
    Fight3,
    Fight4,
    Fight5,
    Fight6,
    Fight7,
    Fight8,
    Fight9,
    Fight10,
    MAX_FIGHTS,
}
