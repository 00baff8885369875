namespace Clankdown.Game;

/// <summary>Extensions that give access to the camera of a robot's specials; it has none if nobody shows the fight.</summary>
public static class CameraNames
{
    extension(AnimationController robot)
    {
        public SpecialCamera? MySpecialCamera => robot.Node.Get<AnimationEvents>()?.FilmedBy;
    }
}
