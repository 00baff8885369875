namespace Clankdown.Game;

/// <summary>Somebody in the background of a film: only a figure against the light, and drawn as plainly.</summary>
public sealed class Extra : Component;
