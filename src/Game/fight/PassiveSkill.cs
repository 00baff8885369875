namespace Clankdown.Game;

/// <summary>A skill that runs for one robot in the fight.</summary>
public sealed partial class PassiveSkill
{
    public RobotType robotType = RobotType.NONE;
    public RobotData? player;

    public RobotType Type => robotType;
    public RobotData? Player => player;
    public eRobotCardName PlayerRobotName => player?.m_objRobotInfo.m_eRobotName ?? eRobotCardName.none;
}
