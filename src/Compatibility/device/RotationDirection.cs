namespace Clankdown.Compatibility;

/// <summary>Which way a layer of a turning sign goes.</summary>
public enum RotationDirection
{
    Forward,
    Reverse,
}
