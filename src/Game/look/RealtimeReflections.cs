namespace Clankdown.Game;

/// <summary>
/// Planar reflections: a level surface that mirrors what is on it, at the height of its node, on machines that can afford it.
/// Above the floor it is water: its waves throw moving caustics on the ground.
/// </summary>
public sealed class RealtimeReflections : Component
{
    /// <summary>The mesh size of the caustics, in metres.</summary>
    public float m_fCausticsRadius { get; set; } = 0.3f;

    /// <summary>The side of the reflection's texture, in pixels.</summary>
    public int RenderTextureSize { get; set; } = 180;

    /// <summary>How far above the surface the reflection begins. Below 0, so that no gap opens under feet.</summary>
    public float clipPlaneOffset { get; set; } = -0.07f;

    /// <summary>Blurred as by a rough or wet ground; otherwise clear as by polished wood.</summary>
    public bool BlurReflection { get; set; }

    /// <summary>The height of the surface, in metres.</summary>
    public float Height => Node.World.Y;

    protected override void OnStart() => Enabled = QualityLevel.IsHigh;
}
