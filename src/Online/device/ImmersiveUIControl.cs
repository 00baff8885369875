namespace Clankdown.Online;

/// <summary>Full screen on platforms that leave it by themselves. A window stays as the player chose.</summary>
public sealed class ImmersiveUIControl : Component
{
    protected override void OnCreate() => Node.Survives = true;
}
