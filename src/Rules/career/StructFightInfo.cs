namespace Clankdown.Rules;

/// <summary>A fight: its rivals and what it pays.</summary>
public sealed class StructFightInfo
{
    public eFightNumber m_efightNumber;
    public int m_iNoOfOpponents;
    public int m_iMaxXPGainInFight;
    public int m_iCoinsGain;
    public List<StructOpponenetRobotInfo> m_ListOpponenetRobotInfo = [];

    /// <summary>The rivals that really fight: as many as declared, or as many as the file has.</summary>
    public IEnumerable<StructOpponenetRobotInfo> Opponents => m_ListOpponenetRobotInfo.Take(m_iNoOfOpponents);

    public override string ToString() =>
        $"m_efightNumber {m_efightNumber} m_iNoOfOpponents {m_iNoOfOpponents} m_iMaxXPGainInFight {m_iMaxXPGainInFight} m_iCoinsGain {m_iCoinsGain} \n"
        + string.Concat(m_ListOpponenetRobotInfo.Select(robot => robot + "\n"));
}
