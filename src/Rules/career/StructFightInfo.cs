namespace Clankdown.Rules;

/// <summary>A fight: its rivals and what it pays. Those of the career are the rows of fights.csv, and challenges have a <see cref="CFight"/>.</summary>
public class StructFightInfo
{
    public int m_iMaxXPGainInFight;
    public int m_iCoinsGain;

    /// <summary>As strong as the table says. What else counts in the ring: <see cref="ChosenFight.StrengthOf"/>.</summary>
    public List<RivalRobotCardInfo> Rivals = [];

    public StructFightInfo() { }

    /// <summary>The table has the average health and power of the team. Robots that are stronger in roster.csv get more of it.</summary>
    public StructFightInfo(Row row)
    {
        row.Int("max_xp", out m_iMaxXPGainInFight);
        row.Int("coins", out m_iCoinsGain);
        row.Positive("health", out float health);
        row.Positive("power", out float power);
        row.Enums("robots", out List<eRobotCardName> names);

        List<StructRobotBasicInfo> team = [.. names.Select(RobotCatalogue.Instance.Robots.GetValueOrDefault).OfType<StructRobotBasicInfo>()];
        foreach (StructRobotBasicInfo robot in team)
        {
            float healthShare = robot.health / team.Average(other => other.health);
            float powerShare = robot.damage / team.Average(other => other.damage);
            Rivals.Add(RivalRobotCardInfo.Read(row, robot, health * healthShare, power * powerShare));
        }
    }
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
