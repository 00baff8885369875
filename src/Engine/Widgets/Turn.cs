using System.Numerics;

namespace Clankdown.Engine;

/// <summary>Turns its node in the picture's plane, by degrees and as often round as they say.</summary>
public sealed class Turn : Tween
{
    public float From { get; set; }

    public float To { get; set; }

    protected override void Show(float factor) =>
        Node.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(From + (To - From) * factor));
}
