using System.Numerics;

namespace Clankdown.Compatibility;

/// <summary>A pointer that slides to the side, vanishes, and begins anew.</summary>
public sealed class Translate : Component
{
    const float Speed = 0.25f, Pause = 2, Way = 5.3f, LongWay = 7.6f;
    const string LongParent = "fullupgradebutton";

    Vector3 _home, targetPoint;

    public void SetTranslate()
    {
        Node.World = _home;
        targetPoint = _home + Vector3.UnitX * (Node.Parent?.Name == LongParent ? LongWay : Way);
        Node.On = true;
    }

    protected override void OnStart()
    {
        _home = targetPoint = Node.World;
        Rest();
    }

    protected override void OnStep()
    {
        Node.World = Toward(Node.World, targetPoint, Speed);
        if (Node.World == targetPoint)
            Rest();
    }

    internal static Vector3 Toward(Vector3 from, Vector3 to, float most) =>
        Vector3.Distance(from, to) <= most ? to : from + Vector3.Normalize(to - from) * most;

    void Rest()
    {
        Node.On = false;
        After(Pause, SetTranslate);
    }
}
