namespace Clankdown.Engine;

/// <summary>An upright solid: its way is asked for in the ground plane.</summary>
public sealed class Capsule : Component
{
    public float Radius { get; set; }
    public float Height { get; set; }
}
