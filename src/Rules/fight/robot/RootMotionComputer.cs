using System.Numerics;

namespace Clankdown.Rules;

/// <summary>Root motion: how far the clips move a robot over the ground. While it is disabled, they move the body away from its node.</summary>
public sealed class RootMotionComputer : Component
{
    public ClipPlayer? anim;
    public Node? pelvis;

    /// <summary>The root motion of this step, in the robot's own space.</summary>
    public Vector3 deltaPosition => Active && anim != null ? anim.RootStep : Vector3.Zero;

    public float PelvisHeight => pelvis?.World.Y ?? 0;

    public void Tag_Setup()
    {
        if (anim == null)
            return;

        anim.Pelvis = pelvis;
        anim.RootMotion = Active;
    }

    protected override void OnEnable() => Take(true);
    protected override void OnDisable() => Take(false);

    void Take(bool on)
    {
        if (anim != null)
            anim.RootMotion = on;
    }
}
