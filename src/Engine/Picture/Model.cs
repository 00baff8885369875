using System.Numerics;

namespace Clankdown.Engine;

/// <summary>A 3D model at its node, by the path of its recipe.</summary>
public sealed class Model : Component
{
    public string Path { get; set; } = "";

    public List<Material> Materials { get; } = [];

    /// <summary>Where a robot's hips are on the screen, as drawn: a little away from where the rules have them. Null if nothing is drawn.</summary>
    public Vector2? Hips { get; set; }
}
