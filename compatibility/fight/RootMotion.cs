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

/// <summary>Forwards to a fighting robot's clip player, which knows its root motion by itself.</summary>
public sealed class RootMotionComputer : Component
{
    public bool applyMotion, isDebugMode;
    public RootMotionComputationMode computationMode = RootMotionComputationMode.XZTranslation;

    public Node rootNode => Node;
    public ClipPlayer? anim => Node.Get<ClipPlayer>();
    public Node? pelvis => anim?.Pelvis;

    public void Tag_Setup() { }
}

/// <summary>Which part of the pelvis' movement became root motion.</summary>
public enum RootMotionComputationMode { ZTranslation, XZTranslation, TranslationAndRotation }

/// <summary>A ball that follows a part of a robot and never sinks into the floor.</summary>
public sealed class StayAboveGround : Component
{
    public const float GroundYPos = 0;

    public Node? collisionSphere;
    public Node? sphereCollisionFollowTransform;
    public float sphereRadius;

    public void Setup(Node sphere, Node follows)
    {
        (collisionSphere, sphereCollisionFollowTransform) = (sphere, follows);
        sphereRadius = sphere.Get<Capsule>()?.Radius ?? 0;
        Enabled = true;
    }

    public void RestrictBound(ref Vector3 delta, eCharacterState state)
    {
        if (state == eCharacterState.Stance || collisionSphere == null)
            return;

        float above = collisionSphere.World.Y + delta.Y - (sphereRadius + GroundYPos);
        delta.Y -= Math.Min(above, 0);
    }

    protected override void OnCreate() => Enabled = collisionSphere != null && sphereCollisionFollowTransform != null;

    protected override void OnStep()
    {
        if (collisionSphere != null && sphereCollisionFollowTransform != null)
            collisionSphere.World = sphereCollisionFollowTransform.World;
    }
}
