namespace Clankdown.Compatibility;

/// <summary>Direction of a drag.</summary>
public enum edragDirection
{
    rightDirection,
    leftDirection,
    upDirection,
    downDirection,
    none,
    MAX,
}
