using System.Numerics;

namespace Clankdown.Engine;

/// <summary>Rotates its node in the plane of the screen, by any number of degrees, also over 360.</summary>
public sealed class TweenRotation() : Tween<float>(0)
{
    protected override void Show(float factor) =>
        Node.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(From + (To - From) * factor));
}
