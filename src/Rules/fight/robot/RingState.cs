namespace Clankdown.Rules;

/// <summary>Settings for everybody in the ring.</summary>
public static class RingState
{
    extension(Globals)
    {
        public static ref bool b_TagTeamMode => ref App.State<Data>().HasTeams;
        public static ref RobotCardInfo? playerRobot => ref App.State<Data>().PlayersRobot;
        public static ref RobotCardInfo? opponentRobot => ref App.State<Data>().RivalsRobot;

        /// <summary>Whether blows are swiped and tapped, instead of pressed on buttons.</summary>
        public static ref bool bIsSwipeInput => ref App.State<Data>().IsSwiped;

        /// <summary>Which of the three sets of moves the robots use.</summary>
        public static ref int m_animationType => ref App.State<Data>().MovesSet;

        /// <summary>A robot that has turned away further than this angle is not hit.</summary>
        public static ref float MaxAngleAllowed => ref App.State<Data>().HitAngle;

        public static ref float arenaGroundY => ref App.State<Data>().Ground;
        public static ref bool bShowPendingAnimation => ref App.State<Data>().IsTagPending;
    }

    sealed class Data
    {
        public bool HasTeams = true;
        public RobotCardInfo? PlayersRobot;
        public RobotCardInfo? RivalsRobot;
        public bool IsSwiped = true;
        public int MovesSet;
        public float HitAngle = 40;
        public float Ground;
        public bool IsTagPending;
    }
}
