namespace Clankdown.Game;

/// <summary>What the display adds to a robot in the ring.</summary>
public static class RobotDisplay
{
    extension(AnimationController robot)
    {
        public AnimationEvents m_animEvent => robot.Node.Own<AnimationEvents>();
        public Lamps Lamps => robot.Node.Own<Lamps>();
        public SpecialCamera MySpecialCamera => robot.m_animEvent.Camera;
    }
}
