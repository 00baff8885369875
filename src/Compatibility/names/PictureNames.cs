using System.ComponentModel;
using static System.ComponentModel.EditorBrowsableState;

namespace Clankdown.Compatibility;

/// <summary>Older names for the picture.</summary>
[EditorBrowsable(Never)]
public static class PictureNames
{
    const int FastCard = 40000, LowDetail = 200, MediumDetail = 300;

    extension(PostProcessing it)
    {
        [EditorBrowsable(Never)] public void OnResume() => it.m_bIsPaused = false;

        [EditorBrowsable(Never)] public void OnPause() => it.m_bIsPaused = true;
    }

    extension(QualityLevel)
    {
        [EditorBrowsable(Never)] public static int GetPixelRate(string gpu) => QualityLevel.IsSoftware(gpu) ? 0 : FastCard;

        [EditorBrowsable(Never)] public static int GetQualityLevel(int pixelRate) => pixelRate > 0 ? (int)EQualityLevel.EQualityLevel_High : 0;

        [EditorBrowsable(Never)] public static int m_iShaderLODLevel => Globals.m_iQualityLevel == (int)EQualityLevel.EQualityLevel_High ? MediumDetail : LowDetail;

        [EditorBrowsable(Never)] public static void AdjustQualitySettings() => QualityLevel.Initialize();
    }

    extension(SceneColorController)
    {
        [EditorBrowsable(Never)] public static bool IsNearlyEqual(float a, float b, float tolerance) => MathF.Abs(a - b) < tolerance;
    }
}
