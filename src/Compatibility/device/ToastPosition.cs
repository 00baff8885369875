namespace Clankdown.Compatibility;

/// <summary>Where a short message would stand. The game's own have one place.</summary>
public enum ToastPosition
{
    CENTER_TOP,
    CENTER_BOTTOM,
}
