using System.Numerics;

namespace Clankdown.Compatibility;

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
