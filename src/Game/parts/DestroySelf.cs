namespace Clankdown.Game;

/// <summary>Takes its node away after a while.</summary>
public sealed class DestroySelf : Component
{
    public float destroyTime { get; set; } = 5;

    protected override void OnStart() => After(destroyTime, Node.Destroy);
}
