namespace Clankdown.Engine;

public sealed class PressAttribute(string button) : Attribute { public string Button => button; }
