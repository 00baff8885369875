namespace Clankdown.Engine;

/// <summary>Graphics quality settings.</summary>
public enum Quality { Low, Medium, High }
