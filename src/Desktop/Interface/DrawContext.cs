using System.Numerics;

namespace Clankdown.Desktop.Interface;

/// <summary>The state that is passed down while the tree is drawn.</summary>
/// <param name="Matrix">Transforms raster pixels around the node's middle, y down, to pixels of the window.</param>
/// <param name="Raster">Pixels per unit of the node, in which letters and skins are drawn.</param>
/// <param name="IsDull">Below a disabled button.</param>
/// <param name="IsHeld">Below a button with a finger on it.</param>
readonly record struct DrawContext(Matrix3x2 Matrix, float Raster, float Alpha = 1, bool IsDull = false, bool IsHeld = false)
{
    /// <summary>How buttons around it are scaled while the pointer is over them.</summary>
    public Matrix3x2 Answer { get; init; } = Matrix3x2.Identity;

    /// <summary>Converts a size from the node's units to whole raster pixels.</summary>
    public (int Width, int Height) Pixels(Vector2 size) => ((int)MathF.Round(size.X * Raster), (int)MathF.Round(size.Y * Raster));
}
