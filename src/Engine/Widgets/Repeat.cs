namespace Clankdown.Engine;

/// <summary>What a tween does at its end: stop, loop or go back and forth.</summary>
public enum Repeat { Once, Loop, PingPong }
