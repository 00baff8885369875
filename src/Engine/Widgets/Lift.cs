namespace Clankdown.Engine;

/// <summary>Which movement takes a thing out of its place; any other scrolls the list that it lies in.</summary>
public enum Lift { Any, Sideways, Upward, Held }
