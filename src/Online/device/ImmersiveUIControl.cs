namespace Clankdown.Online;

/// <summary>Where a platform has to be asked for the full screen again and again, this does it. A window keeps it by itself, as the player chose.</summary>
public sealed class ImmersiveUIControl : Component
{
    protected override void OnCreate() => Node.Survives = true;
}
