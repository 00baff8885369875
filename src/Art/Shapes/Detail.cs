namespace Clankdown.Art;

/// <summary>How richly a shape is built.</summary>
public enum Detail
{
    Bare,       // no bevels: shadow maps, mirror images, far scenery
    Bevelled,   // the low tier
    Worn,       // bevels, and a ring of worn paint round each face
}
