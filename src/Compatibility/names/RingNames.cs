namespace Clankdown.Compatibility;

/// <summary>Older names for the parts that show a robot.</summary>
public static class RingNames
{
    extension(RobotData robot)
    {
        public AnimationEvents m_animevent => robot.m_goRobot.Own<AnimationEvents>();
        public SpecialCamera m_objSPCam => robot.m_acRobot.MySpecialCamera!;
        public Node m_goSPCam => robot.m_objSPCam.Node.Parent!;
    }
}
