namespace Clankdown.Game;

/// <summary>A floor that mirrors what stands on it, where the machine can afford it.</summary>
public sealed class RealtimeReflections : Component
{
    /// <summary>Width of the bright net that moving water throws, in metres.</summary>
    public float m_fCausticsRadius { get; set; } = 0.3f;

    // what a scene may ask of the mirrored picture: how many points wide, how far below the floor it begins, and whether it is blurred.
    // The window draws it as finely as the quality allows
    public int RenderTextureSize { get; set; } = 180;
    public float clipPlaneOffset { get; set; } = -0.07f;
    public bool BlurReflection { get; set; }

    protected override void OnStart()
    {
        Enabled = QualityLevel.m_iShaderLODLevel >= QualityLevel.m_iShaderMedLOD;
        RenderReflections();
    }

    void RenderReflections()
    {
        Material.Global.Values["_WaterPlaneHeight"] = new(Node.World.Y);
        Material.Global.Values["_Caustics_Radius"] = new(m_fCausticsRadius);
    }
}
