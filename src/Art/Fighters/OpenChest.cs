using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>Keeps the chest open to the audience, as actors do: a body turns away from the camera less far than its clip says.</summary>
static class OpenChest
{
    const float Most = 22;                              // degrees by which it turns less
    const float Slim = 0.45f, Broad = 0.6f;             // from spine to shoulder, in arms; a broad robot needs the turn, or its arm is too short

    // Degrees from the direction of the rival, below 0 towards the audience: the effect fades in between the first two, and out between the last two.
    const float Open = -60, Side = 15, Turned = 70, Back = 170;

    static readonly int[] Spine = [Rig.Pelvis, Rig.Spine, Rig.Belly, Rig.Chest];

    public static void Turn(Posture pose, Robot robot)
    {
        float away = 0, shoulder = MathF.Abs(robot.Offset[Rig.Clavicle(0)].X + robot.Offset[Rig.UpperArm(0)].X);
        foreach (int bone in Spine)
            away += pose.Turn(bone).Y;
        away = MathF.IEEERemainder(away, 360);
        pose.Turn(Rig.Pelvis).Y -= Most * Share(shoulder / robot.Arm, Broad, Slim) * Share(away, Open, Side) * Share(away, Back, Turned);
    }

    static float Share(float value, float from, float to) => Ease.InOut(Math.Clamp((value - from) / (to - from), 0, 1));
}
