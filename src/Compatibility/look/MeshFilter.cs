using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Compatibility;

/// <summary>A mesh that belongs to its node.</summary>
public sealed class MeshFilter : Component
{
    public Mesh mesh { get; set; } = new([], []);

    public Vector3 Least => mesh.Vertices.Aggregate(new Vector3(float.MaxValue), (least, vertex) => Vector3.Min(least, vertex.Pos));
    public Vector3 Most => mesh.Vertices.Aggregate(new Vector3(float.MinValue), (most, vertex) => Vector3.Max(most, vertex.Pos));
}
