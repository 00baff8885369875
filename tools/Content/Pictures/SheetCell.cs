using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Tools;

/// <summary>One picture of a contact sheet: the robots at one moment.</summary>
/// <param name="Middle">The camera's position along the ring.</param>
record SheetCell(string Text, float Middle, IReadOnlyList<SheetCell.Actor> Actors)
{
    public record Actor(Mesh Mesh, Vector4[] Bones, bool IsMirrored, bool IsRival);
}
