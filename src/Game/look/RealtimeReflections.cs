namespace Clankdown.Game;

/// <summary>
/// Planar reflections: a level surface that mirrors what is on it, at the height of its node, on machines that can afford it.
/// Above the floor it is water: its waves throw moving caustics on the ground.
/// </summary>
public sealed class RealtimeReflections : Component
{
    /// <summary>For the renderer: the height of the surface, and the mesh size of the caustics, in metres.</summary>
    public const string Height = "_WaterPlaneHeight", Caustics = "_Caustics_Radius";

    public float m_fCausticsRadius { get; set; } = 0.3f;

    /// <summary>The side of the reflection's texture, in pixels.</summary>
    public int RenderTextureSize { get; set; } = 180;

    /// <summary>How far above the surface the reflection begins. Below 0, so that no gap opens under feet.</summary>
    public float clipPlaneOffset { get; set; } = -0.07f;

    /// <summary>Blurred as by a rough or wet ground; otherwise clear as by polished wood.</summary>
    public bool BlurReflection { get; set; }

    protected override void OnStart()
    {
        Enabled = QualityLevel.IsHigh;
        Tell();
    }

    protected override void OnLateStep() => Tell();

    protected override void OnDestroy()
    {
        Material.Global.Values.Remove(Height);
        Material.Global.Values.Remove(Caustics);
    }

    internal void Tell()
    {
        Material.Global.Values[Height] = new(Node.World.Y);
        Material.Global.Values[Caustics] = new(m_fCausticsRadius);
    }
}
