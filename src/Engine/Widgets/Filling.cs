namespace Clankdown.Engine;

/// <summary>From where a sprite fills up; None shows it whole.</summary>
public enum Filling { None, Left, Right, Up, Round }
