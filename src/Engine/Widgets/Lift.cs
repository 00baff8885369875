namespace Clankdown.Engine;

/// <summary>Which movement of the finger drags a thing out of its place; any other scrolls the list around it.</summary>
public enum Lift { Any, Sideways, Upward, Held }
