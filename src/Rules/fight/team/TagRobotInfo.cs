namespace Clankdown.Rules;

/// <summary>A place in a team, before its robot is built.</summary>
public sealed class TagRobotInfo
{
    public int index;
    public RobotType type;
    public RobotCardInfo robotInfo;

    public TagRobotInfo(int index, RobotType type, RobotCardInfo card)
    {
        this.index = index;
        this.type = type;
        robotInfo = card;
        card.m_eRobotType = type;
    }
}
