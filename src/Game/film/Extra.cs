namespace Clankdown.Game;

/// <summary>A robot in the background of a cutscene, drawn with fewer details.</summary>
public sealed class Extra : Component;
