namespace Clankdown.Game;

/// <summary>Where a drag goes.</summary>
public enum edragDirection
{
    rightDirection,
    leftDirection,
    upDirection,
    downDirection,
    none,
    MAX,
}
