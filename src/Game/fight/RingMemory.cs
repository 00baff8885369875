using System.Numerics;

namespace Clankdown.Game;

/// <summary>What the fight's picture and music know.</summary>
public static class RingMemory
{
    extension(Globals)
    {
        public static ref eMusicStates m_MusicSoundCurrentState => ref App.State<Data>().Music;
        /// <summary>Percent of health at which the music turns.</summary>
        public static ref float m_fWinLooseThreshold => ref App.State<Data>().LittleHealth;
        public static ref bool b_GameCameraSwitch => ref App.State<Data>().HasCameraSwitched;
        public static ref float m_fSceneSaturation => ref App.State<Data>().Saturation;
        public static ref float m_fSceneGamma => ref App.State<Data>().Gamma;
        public static ref Vector4 m_cSceneColor => ref App.State<Data>().Tint;
        public static ref bool usingLDAsset => ref App.State<Data>().IsArenaSmall;
    }

    sealed class Data
    {
        public eMusicStates Music = eMusicStates.NONE;
        public float LittleHealth = 20;
        public bool HasCameraSwitched;
        public float Saturation;
        public float Gamma;
        public Vector4 Tint;
        public bool IsArenaSmall;
    }
}
