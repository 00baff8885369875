using System.Numerics;

namespace Clankdown.Engine;

public sealed class Camera : Component
{
    public float FieldOfView { get; set; } = 60;
    public float FlatHeight { get; set; }
    public float Near { get; set; } = 0.1f;
    public float Far { get; set; } = 200;
    public int Depth { get; set; }
    /// <summary>Screen measure, with the distance before the camera as third.</summary>
    public Vector3 ToScreen(Vector3 world)
    {
        Vector3 v = world - Node.World;
        float z = Vector3.Dot(v, Node.Forward), k = 360 / MathF.Tan(FieldOfView * MathF.PI / 360) / z;
        return new(Vector3.Dot(v, Node.Right) * k, Vector3.Dot(v, Node.Up) * k, z);
    }
}
