namespace Clankdown.Desktop.Picture;

/// <summary>Graphics quality.</summary>
public enum Quality { Low, Medium, High }
