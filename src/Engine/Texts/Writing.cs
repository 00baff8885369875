namespace Clankdown.Engine;

/// <summary>How the signs of a language stand together.</summary>
public enum Writing { Western, Chinese, Japanese, Korean }
