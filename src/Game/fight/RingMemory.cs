namespace Clankdown.Game;

/// <summary>What the fight's music and cameras remember.</summary>
public static class RingMemory
{
    extension(Globals)
    {
        public static ref eMusicStates m_MusicSoundCurrentState => ref App.State<Data>().Music;

        /// <summary>Percent of health at which the music turns.</summary>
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
