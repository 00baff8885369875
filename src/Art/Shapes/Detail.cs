namespace Clankdown.Art;

/// <summary>The level of detail (LOD) of a shape.</summary>
public enum Detail
{
    Bare,       // no bevels: shadow maps, mirror images, far scenery
    Bevelled,   // the low tier
    Worn,       // bevels, and a ring of worn paint round each face
}
