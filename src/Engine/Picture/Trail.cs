namespace Clankdown.Engine;

/// <summary>A ribbon that its node draws behind itself while this is on.</summary>
public sealed class Trail : Component
{
    /// <summary>How long a piece of it is seen.</summary>
    public float Seconds { get; set; } = 0.2f;
}
