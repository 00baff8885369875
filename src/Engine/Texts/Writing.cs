namespace Clankdown.Engine;

/// <summary>The writing system of a language: how its characters are set.</summary>
public enum Writing { Western, Chinese, Japanese, Korean }
