namespace Clankdown.Engine;

public enum TouchPhase { Began, Moved, Still, Ended }
