namespace Clankdown.Game;

/// <summary>Destroys its node after a while.</summary>
public sealed class DestroySelf : Component
{
    public float destroyTime { get; set; } = 5;

    protected override void OnStart() => After(destroyTime, Node.Destroy);
}
