namespace Clankdown.Rules;

/// <summary>Settings for everybody in the ring.</summary>
public static class RingState
{
    extension(Globals)
    {
        public static ref RobotCardInfo? playerRobot => ref App.State<Data>().PlayersRobot;
        public static ref RobotCardInfo? opponentRobot => ref App.State<Data>().RivalsRobot;

        /// <summary>A robot that has turned away further than this angle is not hit.</summary>
        public static ref float MaxAngleAllowed => ref App.State<Data>().HitAngle;

        public static ref float arenaGroundY => ref App.State<Data>().Ground;
        public static ref bool bShowPendingAnimation => ref App.State<Data>().IsTagPending;
    }

    sealed class Data
    {
        public RobotCardInfo? PlayersRobot;
        public RobotCardInfo? RivalsRobot;
        public float HitAngle = 40;
        public float Ground;
        public bool IsTagPending;
    }
}
