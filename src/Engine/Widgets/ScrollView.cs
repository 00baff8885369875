using System.Numerics;

namespace Clankdown.Engine;

/// <summary>Moves its node under the standing window of its panel.</summary>
public sealed class ScrollView : Component
{
    const float Near = 0.5f;

    Vector3 _home;
    Vector3? _goal;
    float _strength;

    public bool Vertical { get; set; }

    /// <summary>Told when a spring has brought the view to its place.</summary>
    public Action? Arrived { get; set; }

    protected internal override void OnCreate() => _home = Node.Position;

    public void ResetPosition()
    {
        _goal = null;
        Node.Position = _home;
    }

    public void SpringTo(Vector3 place, float strength = 8)
    {
        _goal = place;
        _strength = strength;
    }

    protected internal override void OnStep()
    {
        if (_goal is not { } goal)
            return;
        Node.Position = Vector3.Lerp(Node.Position, goal, 1 - MathF.Exp(-_strength * Clock.Real.Step));
        if (Vector3.Distance(Node.Position, goal) > Near)
            return;
        Node.Position = goal;
        _goal = null;
        Arrived?.Invoke();
    }
}
