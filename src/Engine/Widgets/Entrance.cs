namespace Clankdown.Engine;

/// <summary>An entrance animation: plays the tweens that a layout gives its node, each time the node appears.</summary>
public sealed class Entrance : Component
{
    readonly List<(Tween Tween, bool Waits)> _tweens = [];

    /// <param name="waits">Whether the node keeps its look until the tween's delay is over.</param>
    internal void Add(Tween tween, bool waits) => _tweens.Add((tween, waits));

    protected internal override void OnEnable()
    {
        foreach ((Tween tween, bool waits) in _tweens)
        {
            tween.Rewind(show: !waits);
            tween.PlayForward();
        }
    }
}
