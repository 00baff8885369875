using System.Numerics;

namespace Clankdown.Tools;

/// <summary>Compares parts of a page. A difference of one unit is not visible.</summary>
static class AreaChecks
{
    public static bool Meets(this Area one, Area other) => one.Within(other).Size is { X: > 1, Y: > 1 };

    public static bool Covers(this Area one, Area other) => one.Wider(Vector2.One).Holds(other);
}
