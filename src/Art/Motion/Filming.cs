using System.Numerics;

namespace Clankdown.Art;

/// <summary>
/// Where the camera is while a clip films its robot. Its coordinates: side (towards the fight's own camera) and up in metres,
/// forward 0 at the robot and 1 at its rival. A key without numbers is the fight's own view.
/// </summary>
public static class Filming
{
    /// <param name="place">Transforms from the clip's coordinates to the space of the result.</param>
    /// <param name="isMirrored">Whether the robot stands on the right, so that the camera rolls the other way.</param>
    public static Viewpoint At(KeyedPath course, float frame, Viewpoint home, Func<Vector3, Vector3> place, bool isMirrored = false)
    {
        var (from, to, done) = course.Around(frame);
        return Viewpoint.Mix(Read(from), Read(to), done);

        Viewpoint Read(float[] key)
        {
            if (key.Length == 0)
                return home;
            Vector3 eye = place(new(key[0], key[1], key[2])), target = place(new(key[3], key[4], key[5]));
            return new Viewpoint(eye, target, key[6], isMirrored ? -key[7] : key[7]);
        }
    }
}
