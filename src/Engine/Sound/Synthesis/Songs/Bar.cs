namespace Clankdown.Engine.Synthesis;

/// <summary>One bar of one track, cut into its steps.</summary>
public sealed record Bar(string Where, string[] Steps);
