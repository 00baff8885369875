using System.ComponentModel;
using static System.ComponentModel.EditorBrowsableState;

namespace Clankdown.Compatibility;

/// <summary>Older names for the picture.</summary>
[EditorBrowsable(Never)]
public static class PictureNames
{
    const int FastCard = 40000;

    extension(PostProcessing it)
    {
        [EditorBrowsable(Never)] public void OnResume() => it.m_bIsPaused = false;

        [EditorBrowsable(Never)] public void OnPause() => it.m_bIsPaused = true;

        // effects that no frame shows
        [EditorBrowsable(Never)] public bool UseDOF { get => Attached.Get(it, usual: false); set => Attached.Set(it, value); }
        [EditorBrowsable(Never)] public float DofFocusDistance { get => Attached.Get(it, usual: 0.5f); set => Attached.Set(it, value); }
        [EditorBrowsable(Never)] public float DofApature { get => Attached.Get(it, usual: 1f); set => Attached.Set(it, value); }
        [EditorBrowsable(Never)] public bool UseEyeAdaptation { get => Attached.Get(it, usual: false); set => Attached.Set(it, value); }
        [EditorBrowsable(Never)] public float EyeAdaptationMiddleGrey { get => Attached.Get(it, usual: 0.35f); set => Attached.Set(it, value); }
        [EditorBrowsable(Never)] public float FlareMultiplier { get => Attached.Get(it, usual: 2f); set => Attached.Set(it, value); }
        [EditorBrowsable(Never)] public float BarrelPower { get => Attached.Get(it, usual: 0f); set => Attached.Set(it, value); }
        [EditorBrowsable(Never)] public void EnableDistortion(float power) => it.BarrelPower = power;
        [EditorBrowsable(Never)] public void DisableDistortion() => it.BarrelPower = 0;
    }

    extension(QualityLevel)
    {
        [EditorBrowsable(Never)] public static int GetPixelRate(string gpu) => QualityLevel.IsSoftware(gpu) ? 0 : FastCard;

        [EditorBrowsable(Never)] public static int GetQualityLevel(int pixelRate) => pixelRate > 0 ? (int)EQualityLevel.EQualityLevel_High : 0;

        [EditorBrowsable(Never)] public static int m_iShaderLowLOD => 200;
        [EditorBrowsable(Never)] public static int m_iShaderMedLOD => 300;
        [EditorBrowsable(Never)] public static int m_iShaderHighLOD => 500;
        [EditorBrowsable(Never)] public static int m_iShaderLODLevel => Globals.m_iQualityLevel == (int)EQualityLevel.EQualityLevel_High ? QualityLevel.m_iShaderMedLOD : QualityLevel.m_iShaderLowLOD;

        [EditorBrowsable(Never)] public static int m_mediumMark => 500;
        [EditorBrowsable(Never)] public static int m_highMark => 800;
        [EditorBrowsable(Never)] public static int m_iFillRate => QualityLevel.GetPixelRate(App.Current.Host.Gpu);
        [EditorBrowsable(Never)] public static bool m_bIsMali => false;
        [EditorBrowsable(Never)] public static bool m_bIsTegra => false;

        [EditorBrowsable(Never)] public static bool m_bUseDof => false;
        [EditorBrowsable(Never)] public static bool m_bUseBloom => true;
        [EditorBrowsable(Never)] public static bool m_bUseGodRays => true;

        [EditorBrowsable(Never)] public static void AdjustQualitySettings() => QualityLevel.Initialize();
    }

    extension(SceneColorController)
    {
        [EditorBrowsable(Never)] public static bool IsNearlyEqual(float a, float b, float tolerance) => MathF.Abs(a - b) < tolerance;
    }
}
