namespace Clankdown.Rules;

/// <summary>A fight: its rivals and what it pays.</summary>
public class StructFightInfo
{
    public eFightNumber m_efightNumber;
    public int m_iNoOfOpponents;
    public int m_iMaxXPGainInFight;
    public int m_iCoinsGain;
    public List<StructOpponenetRobotInfo> m_ListOpponenetRobotInfo = [];

    /// <summary>The rivals that really fight: as many as declared, or as many as the file has.</summary>
    public IEnumerable<StructOpponenetRobotInfo> Opponents => m_ListOpponenetRobotInfo.Take(m_iNoOfOpponents);

    /// <summary>The rivals, as they step into the ring.</summary>
    /// <param name="extraHealth">How much more health than usual they have, as a share. Their power grows by half of it.</param>
    public List<RobotCardInfo> MakeTeam(float extraHealth = 0) =>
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
