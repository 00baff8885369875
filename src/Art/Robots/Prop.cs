namespace Clankdown.Art;

/// <summary>
/// One of the two places of a weapon that hangs on the back until a clip draws it; only one of them is visible at a time.
/// Or a prop that stands in the ring while a clip says where.
/// </summary>
public record struct Prop(int Bone, int Parent, bool Drawn, string Name)
{
    /// <summary>Stands for a prop that hangs on no bone but stands in the ring.</summary>
    public const int Ring = -1;
}
