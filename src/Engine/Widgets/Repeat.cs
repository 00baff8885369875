namespace Clankdown.Engine;

public enum Repeat { Once, Loop, PingPong }
