namespace Clankdown.Compatibility;

/// <summary>The rivals of one fight, ready to fight.</summary>
public sealed class StructOpponentTeam
{
    public List<RivalRobotCardInfo> m_objOpponentRobotTeamList = [];
}
