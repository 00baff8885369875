namespace Clankdown.Game;

/// <summary>The names by which a robot is asked for the camera of its specials; it has none where nobody shows the fight.</summary>
public static class CameraNames
{
    extension(AnimationController robot)
    {
        public SpecialCamera? MySpecialCamera => robot.Node.Get<Filmed>()?.By;
        public Camera? MySPCam => robot.MySpecialCamera?.MySpCam;
    }
}
