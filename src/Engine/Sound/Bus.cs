namespace Clankdown.Engine;

public class Bus { public float Volume { get; set; } = 1; public bool Paused { get; set; } }
