using System.Numerics;

namespace Clankdown.Engine;

/// <summary>The nine anchor points of a screen or a box: -1 is left or bottom, 1 right or top.</summary>
static class ScreenPoint
{
    static readonly Dictionary<string, Vector2> Points = new()
    {
        ["TopLeft"] = new(-1, 1),
        ["Top"] = new(0, 1),
        ["TopRight"] = new(1, 1),
        ["Left"] = new(-1, 0),
        ["Center"] = new(0, 0),
        ["Right"] = new(1, 0),
        ["BottomLeft"] = new(-1, -1),
        ["Bottom"] = new(0, -1),
        ["BottomRight"] = new(1, -1),
    };

    public static IEnumerable<KeyValuePair<string, Vector2>> All => Points;

    public static Vector2? Named(string name) => Points.TryGetValue(name, out Vector2 point) ? point : null;
}
