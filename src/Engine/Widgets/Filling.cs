namespace Clankdown.Engine;

/// <summary>The side from which a sprite fills up; None shows it whole.</summary>
public enum Filling { None, Left, Right, Up, Round }
