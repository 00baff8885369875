using System.Numerics;

namespace Clankdown.Art;

/// <summary>A look-at: turns the face a little to the audience, as actors do. A robot that looks straight at its rival would only show them an ear.</summary>
sealed class Glance(Fighter me, Skeleton body)
{
    const float Wanted = 28, Most = 42;                 // degrees that a face looks out of the line between the robots, and that it turns for that
    const float Behind = 90, Back = 150;                // degrees: from here on it looks away, and there is nothing to save
    const float OverShoulder = 70;                      // degrees from the chest: farther, and the shoulder hides it
    const float Bowed = 0.6f, Upright = 0.9f;           // how far a head points up
    const float Pace = 5;                               // a second

    float _share = 1;

    public void Turn(float dt)
    {
        bool isFree = me.Rival != null && me.Movement is { IsScene: false, Falls: false };          // scenes have cameras of their own
        _share = Math.Clamp(_share + (isFree ? Pace : -Pace) * dt, 0, 1);
        ref Matrix4x4 head = ref body[Rig.Head];
        float away = Away(head), shoulder = MathF.IEEERemainder(Away(body[Rig.Chest]) - away, 360);
        float turn = Math.Clamp(away + Wanted, 0, Math.Clamp(OverShoulder - shoulder, 0, Most)) * _share
            * Math.Clamp((Back - away) / (Back - Behind), 0, 1) * Math.Clamp((head.M22 - Bowed) / (Upright - Bowed), 0, 1);
        Vector3 at = head.Translation;
        head.Translation = default;
        head *= Matrix4x4.CreateRotationY(float.DegreesToRadians(-turn));
        head.Translation = at;
    }

    /// <summary>Degrees away from the rival; below 0 towards the audience.</summary>
    static float Away(in Matrix4x4 bone) => float.RadiansToDegrees(MathF.Atan2(bone.M31, bone.M33));
}
