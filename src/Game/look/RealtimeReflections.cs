namespace Clankdown.Game;

/// <summary>This floor mirrors what stands on it, where the machine can afford it.</summary>
public sealed class RealtimeReflections : Component
{
    protected override void OnStart()
    {
        Enabled = QualityLevel.m_iShaderLODLevel >= QualityLevel.m_iShaderMedLOD;
        Material.Global.Values["_WaterPlaneHeight"] = new(Node.World.Y);
    }
}
