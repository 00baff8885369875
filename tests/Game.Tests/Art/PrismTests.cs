/*
 * Builds a thin chevron-shaped plate at two levels of detail and four corner sizes, and measures
 * its flat top by adding up triangle areas.
 */
using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Tests;

public sealed class PrismTests
{
    /// <summary>Where a narrow outline shrinks, several of its corners come together.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.004f)]
    [InlineData(0.008f)]
    [InlineData(0.012f)]
    public void A_narrow_plate_has_no_hole(float corner)
    {
        Vector2[] chevron = [new(-0.3f, 0.33f), new(-0.185f, 0.33f), new(0, 0.185f), new(0.185f, 0.33f), new(0.3f, 0.33f), new(0.29f, 0.255f), new(0, 0.055f), new(-0.29f, 0.255f)];
        foreach (Detail detail in new[] { Detail.Bevelled, Detail.Worn })
        {
            MeshBuilder plate = new() { Detail = detail };
            plate.Prism(chevron, 0.035f, 0.008f, corner, Vector2.One, Vector2.Zero, 0.02f);
            float top = 0;
            foreach (ushort[] triangle in plate.Indices.Chunk(3))
            {
                Vertex a = plate.Vertices[triangle[0]], b = plate.Vertices[triangle[1]], c = plate.Vertices[triangle[2]];
                // Only triangles whose three normals point exactly up belong to the flat top;
                // tilted edge faces stay out of the sum. Half the length of the cross product is a
                // triangle's area.
                if (a.Normal == Vector3.UnitY && b.Normal == Vector3.UnitY && c.Normal == Vector3.UnitY)
                    top += Vector3.Cross(b.Pos - a.Pos, c.Pos - a.Pos).Length() / 2;
            }
            // The chevron itself encloses about 0.0754, so the top is smaller than its outline. A
            // hole would lower the sum, and overlapping triangles would raise it.
            Assert.Equal(0.063f, top, 0.001f);
        }
    }
}
