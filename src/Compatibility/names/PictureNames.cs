using System.ComponentModel;
using static System.ComponentModel.EditorBrowsableState;

namespace Clankdown.Compatibility;

/// <summary>Older names for the picture.</summary>
[EditorBrowsable(Never)]
public static class PictureNames
{
    extension(PostProcessing it)
    {
        [EditorBrowsable(Never)] public void OnResume() => it.m_bIsPaused = false;

        [EditorBrowsable(Never)] public void OnPause() => it.m_bIsPaused = true;
    }

    extension(SceneColorController)
    {
        [EditorBrowsable(Never)] public static bool IsNearlyEqual(float a, float b, float tolerance) => MathF.Abs(a - b) < tolerance;
    }
}
