namespace Clankdown.Engine;

public enum DragPhase { Started = 1, Updated = 2, Ended = 3 }
