using System.Numerics;

namespace Clankdown.Art;

/// <summary>Turns the face a little towards the audience, as actors do, because a robot that looks straight at its rival is only seen in profile.</summary>
sealed class Glance(Fighter me, Skeleton body)
{
    const float Wanted = 28, Most = 42;                 // degrees that the face should look aside of the rival; degrees that the head turns for that at most
    const float OverShoulder = 70;                      // degrees between face and chest; beyond that the shoulder hides the face
    const float Bowed = 0.6f, Upright = 0.9f;           // how far a head points up; the effect fades out between them
    const float Pace = 5;                               // share of the effect that is faded in or out in a second

    float _share = 1;

    public void Turn(float dt)
    {
        bool isFree = me.Rival != null && me.Movement is { IsScene: false, Falls: false };          // scenes have their own cameras
        _share = Math.Clamp(_share + (isFree ? Pace : -Pace) * dt, 0, 1);
        ref Matrix4x4 head = ref body[Rig.Head];
        float away = Away(head), shoulder = MathF.IEEERemainder(Away(body[Rig.Chest]) - away, 360);
        float most = Math.Clamp(OverShoulder - shoulder, 0, Most);
        float isUpright = Math.Clamp((head.M22 - Bowed) / (Upright - Bowed), 0, 1);
        float turn = Math.Clamp(away + Wanted, 0, most) * _share * isUpright;
        Vector3 at = head.Translation;
        head.Translation = default;
        head *= Matrix4x4.CreateRotationY(float.DegreesToRadians(-turn));
        head.Translation = at;
    }

    /// <summary>Degrees away from the rival; below 0 towards the audience.</summary>
    static float Away(in Matrix4x4 bone) => float.RadiansToDegrees(MathF.Atan2(bone.M31, bone.M33));
}
