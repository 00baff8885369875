using System.Numerics;

namespace Clankdown.Compatibility;

/// <summary>Lets a model follow its own pelvis, for models that no fight moves.</summary>
public sealed class RootMotion : Component
{
    const float Jump = 0.5f;

    public Node? rootNode;
    public Node? pelvis;
    public bool applyMotion = true;
    public Vector3 deltaDiff;
    public Vector3 prevDiff;

    public Vector3 GetDeltaPosition() => deltaDiff;
    public void StateChanged() => prevDiff = Vector3.Zero;

    protected override void OnLateStep()
    {
        if (!applyMotion || rootNode == null || pelvis == null)
            return;

        Vector3 offset = (pelvis.World - rootNode.World) with { Y = 0 };
        deltaDiff = offset - prevDiff;
        prevDiff = offset;
        if (deltaDiff.Length() > Jump)
            deltaDiff = prevDiff = Vector3.Zero;
        pelvis.World -= offset;
        Node.World += deltaDiff;
    }
}
