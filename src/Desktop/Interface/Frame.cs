using System.Numerics;

namespace Clankdown.Desktop.Interface;

/// <summary>What drawing needs to know on its way down the tree.</summary>
/// <param name="Matrix">From raster pixels around the node's middle, y down, to the picture.</param>
/// <param name="Raster">Pixels to a unit of the node's measure, in which letters and skins are drawn.</param>
/// <param name="IsDull">Below a button that cannot be pressed.</param>
/// <param name="IsHeld">Below a button with a finger on it.</param>
readonly record struct Frame(Matrix3x2 Matrix, float Raster, float Alpha, bool IsDull, bool IsHeld)
{
    /// <summary>How buttons around it answer the pointer: by their size.</summary>
    public Matrix3x2 Answer { get; init; } = Matrix3x2.Identity;

    /// <summary>A size of the node's measure in whole pixels of the raster.</summary>
    public (int Width, int Height) Pixels(Vector2 size) => ((int)MathF.Round(size.X * Raster), (int)MathF.Round(size.Y * Raster));
}
