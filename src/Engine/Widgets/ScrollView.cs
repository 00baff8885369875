using System.Numerics;

namespace Clankdown.Engine;

public sealed class ScrollView : Component
{
    Vector3? _goal; float _strength; Vector3 _home;
    public bool Vertical { get; set; }
    public Action? Arrived { get; set; }
    protected internal override void OnCreate() => _home = Node.Position;
    public void ResetPosition() { _goal = null; Node.Position = _home; }
    public void SpringTo(Vector3 place, float strength = 8) { _goal = place; _strength = strength; }
    protected internal override void OnStep()
    {
        if (_goal is not { } goal) return;
        Node.Position = Vector3.Lerp(Node.Position, goal, 1 - MathF.Exp(-_strength * Clock.Real.Step));
        if (Vector3.Distance(Node.Position, goal) > 0.5f) return;
        Node.Position = goal; _goal = null; Arrived?.Invoke();
    }
}
