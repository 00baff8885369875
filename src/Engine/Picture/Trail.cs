namespace Clankdown.Engine;

public sealed class Trail : Component;
