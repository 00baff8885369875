namespace Clankdown.Art;

/// <summary>
/// A prop in the ring, shown while a clip places it. Or a weapon that hangs on the back until a clip draws it: that is two props, on the back
/// and in the hand, of which one is visible at a time.
/// </summary>
public record struct Prop(int Bone, int Parent, bool Drawn, string Name)
{
    /// <summary>The parent of a prop that belongs to no bone but stands in the ring.</summary>
    public const int Ring = -1;
}
