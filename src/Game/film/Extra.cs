namespace Clankdown.Game;

/// <summary>A robot in the background of a cutscene: only a silhouette against the light, and drawn as one.</summary>
public sealed class Extra : Component;
