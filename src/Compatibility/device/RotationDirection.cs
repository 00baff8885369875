namespace Clankdown.Compatibility;

/// <summary>The direction in which a layer of a turning sign moves.</summary>
public enum RotationDirection
{
    Forward,
    Reverse,
}
