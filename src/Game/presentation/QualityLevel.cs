namespace Clankdown.Game;

/// <summary>How much the machine can draw and play.</summary>
public sealed partial class QualityLevel : Component
{
    public static ref bool m_DisableSoundAndVFX => ref App.State<Data>().DisableSoundAndVFX;

    sealed class Data
    {
        public bool DisableSoundAndVFX;
    }
}
