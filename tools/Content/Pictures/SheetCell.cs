using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Tools;

/// <summary>One field of a contact sheet: robots as they stood at one moment.</summary>
/// <param name="Middle">Where along the ring the camera stands.</param>
record SheetCell(string Text, float Middle, IReadOnlyList<SheetCell.Actor> Actors)
{
    public record Actor(Mesh Mesh, Vector4[] Bones, bool IsMirrored, bool IsRival);
}
