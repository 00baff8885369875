namespace Clankdown.Game;

/// <summary>A sign of waiting of the platform's own, which never came to do anything.</summary>
public sealed class ProgressBarNative;
