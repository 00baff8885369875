namespace Clankdown.Engine;

public enum Lift { Any, Sideways, Upward, Held }
