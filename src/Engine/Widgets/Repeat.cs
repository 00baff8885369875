namespace Clankdown.Engine;

/// <summary>What a tween does at its end.</summary>
public enum Repeat { Once, Loop, PingPong }
