namespace Clankdown.Engine;

public enum Key { Escape, Enter, Left, Right, Up, Down, Space, PageUp, PageDown }
