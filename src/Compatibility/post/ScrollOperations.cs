/*
 * Moves a row toward an index by one step per frame, and leaves the last stretch to scrollToIndex,
 * which ends on the index itself.
 */
using System.Numerics;

namespace Clankdown.Compatibility;

/// <summary>Older operations on rows that scroll.</summary>
public static class ScrollOperations
{
    const float Step = 200;

    extension(ScrollController row)
    {
        public IEnumerable<Wait> SnapToHorzontail(int index) => Go(row, index, Step);

        // The distance is measured once, at the call. With 600 units to go, 0.5 seconds and a
        // clock step of 0.1, it takes steps of 120. The divisor is at least 1, so zero seconds
        // lead straight to the final jump.
        public IEnumerable<Wait> SnapToHorzontailInTime(int index, float seconds) =>
            Go(row, index, MathF.Abs(Way(row, index)) / MathF.Max(1, seconds / Clock.Real.Step));
    }

    static IEnumerable<Wait> Go(ScrollController row, int index, float step)
    {
        while (MathF.Abs(Way(row, index)) > step)
        {
            row.SRect.Node.Position += Vector3.UnitX * MathF.CopySign(step, Way(row, index));
            yield return Wait.Step;
        }
        row.scrollToIndex(index, atOnce: true);
    }

    /// <summary>
    /// Signed way still to go: width 300, index 2 and Moved.X at -450 give -150.
    /// </summary>
    static float Way(ScrollController row, int index) => -row.Width * index - row.SRect.Moved.X;
}
