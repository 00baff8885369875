namespace Clankdown.Engine;

/// <summary>The side from which a sprite fills up, as in a progress bar. None always shows all of it.</summary>
public enum Filling { None, Left, Right, Up, Round }
