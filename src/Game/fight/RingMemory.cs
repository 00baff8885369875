namespace Clankdown.Game;

/// <summary>State of the fight's music and cameras.</summary>
public static class RingMemory
{
    extension(Globals)
    {
        public static ref eMusicStates m_MusicSoundCurrentState => ref App.State<Data>().Music;

        /// <summary>The health in per cent at which the music changes.</summary>
        public static ref float m_fWinLooseThreshold => ref App.State<Data>().LittleHealth;

        public static ref bool b_GameCameraSwitch => ref App.State<Data>().HasCameraSwitched;
    }

    sealed class Data
    {
        public eMusicStates Music = eMusicStates.NONE;
        public float LittleHealth = 20;
        public bool HasCameraSwitched;
    }
}
