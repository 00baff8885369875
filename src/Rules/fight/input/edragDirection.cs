namespace Clankdown.Rules;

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
