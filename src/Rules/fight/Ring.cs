using System.Numerics;

namespace Clankdown.Game;

/// <content>The running fight.</content>
public static partial class Globals
{
    public static ref bool b_TagTeamMode => ref App.State<Ring>().HasTeams;
    public static ref RobotCardInfo? playerRobot => ref App.State<Ring>().PlayersRobot;
    public static ref RobotCardInfo? opponentRobot => ref App.State<Ring>().RivalsRobot;
    /// <summary>Blows are swiped and tapped, not pressed on buttons.</summary>
    public static ref bool bIsSwipeInput => ref App.State<Ring>().IsSwiped;
    /// <summary>Which of the three sets of moves the robots use.</summary>
    public static ref int m_animationType => ref App.State<Ring>().MovesSet;
    /// <summary>Percent of health at which the music turns.</summary>
    public static ref float m_fWinLooseThreshold => ref App.State<Ring>().LittleHealth;
    /// <summary>Whoever turns away further is not hit.</summary>
    public static ref float MaxAngleAllowed => ref App.State<Ring>().HitAngle;
    public static ref float arenaGroundY => ref App.State<Ring>().Ground;
    public static ref bool bShowPendingAnimation => ref App.State<Ring>().IsTagPending;
    public static ref bool b_GameCameraSwitch => ref App.State<Ring>().HasCameraSwitched;
    public static ref eMusicStates m_MusicSoundCurrentState => ref App.State<Ring>().Music;
    public static ref float m_fSceneSaturation => ref App.State<Ring>().Saturation;
    public static ref float m_fSceneGamma => ref App.State<Ring>().Gamma;
    public static ref Vector4 m_cSceneColor => ref App.State<Ring>().Tint;
    public static ref bool gIsLDBuild => ref App.State<Ring>().IsSmallBuild;
    public static ref bool usingLDAsset => ref App.State<Ring>().IsArenaSmall;

    sealed class Ring
    {
        public bool HasTeams = true;
        public RobotCardInfo? PlayersRobot;
        public RobotCardInfo? RivalsRobot;
        public bool IsSwiped = true;
        public int MovesSet;
        public float LittleHealth = 20;
        public float HitAngle = 40;
        public float Ground;
        public bool IsTagPending;
        public bool HasCameraSwitched;
        public eMusicStates Music = eMusicStates.NONE;
        public float Saturation;
        public float Gamma;
        public Vector4 Tint;
        public bool IsSmallBuild;
        public bool IsArenaSmall;
    }
}
