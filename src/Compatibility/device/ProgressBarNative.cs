namespace Clankdown.Compatibility;

/// <summary>A busy indicator of the platform's own, which never came to do anything.</summary>
public sealed class ProgressBarNative;
