namespace Clankdown.Engine;

public enum Filling { None, Left, Right, Up, Round }
