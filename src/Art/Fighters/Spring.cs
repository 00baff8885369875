using System.Numerics;

namespace Clankdown.Art;

/// <summary>A point that swings back to where it rests.</summary>
public struct Spring
{
    public Vector3 At, Speed;

    /// <param name="stiff">Radians a second.</param>
    /// <param name="damp">From 1 on it does not swing past its rest.</param>
    public void Step(Vector3 rest, float stiff, float damp, float dt)
    {
        for (int half = 0; half < 2; half++)            // two half steps stay stable at 30 pictures a second
        {
            Speed += (rest - At) * (stiff * stiff * dt / 2);
            Speed /= 1 + 2 * damp * stiff * dt / 2;
            At += Speed * (dt / 2);
        }
    }
}
