namespace Clankdown.Compatibility;

/// <summary>Restores full screen on platforms that leave it by themselves. On a computer there is nothing to do.</summary>
public sealed class ImmersiveUIControl : Component
{
    protected override void OnCreate() => Node.Survives = true;
}
