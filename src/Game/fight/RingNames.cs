namespace Clankdown.Game;

/// <summary>Extensions that give the display access to a robot's display parts.</summary>
public static class RingNames
{
    extension(RobotData robot)
    {
        public AnimationEvents m_animevent => robot.m_goRobot.Own<AnimationEvents>();
        public SpecialCamera m_objSPCam => robot.m_acRobot.MySpecialCamera!;
        public Node m_goSPCam => robot.m_objSPCam.Node.Parent!;
    }
}
