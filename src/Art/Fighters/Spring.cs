using System.Numerics;

namespace Clankdown.Art;

/// <summary>A damped spring: a point that swings back to its rest position.</summary>
public struct Spring
{
    public Vector3 At, Speed;

    /// <param name="stiff">Angular frequency, in radians a second.</param>
    /// <param name="damp">Damping ratio: from 1 on it does not overshoot.</param>
    public void Step(Vector3 rest, float stiff, float damp, float dt)
    {
        for (int half = 0; half < 2; half++)            // two half steps stay stable at 30 frames a second
        {
            Speed += (rest - At) * (stiff * stiff * dt / 2);
            Speed /= 1 + 2 * damp * stiff * dt / 2;
            At += Speed * (dt / 2);
        }
    }
}
