using System.Numerics;

namespace Clankdown.Game;

/// <summary>The current state of the colour grading, and whether this is the smaller version of the game.</summary>
public static class PictureMemory
{
    extension(Globals)
    {
        public static ref float m_fSceneSaturation => ref App.State<Data>().Saturation;
        public static ref float m_fSceneGamma => ref App.State<Data>().Gamma;
        public static ref Vector4 m_cSceneColor => ref App.State<Data>().Tint;
        public static ref bool gIsLDBuild => ref App.State<Data>().IsBuildSmall;
    }

    sealed class Data
    {
        public float Saturation, Gamma;
        public Vector4 Tint;
        public bool IsBuildSmall;
    }
}
