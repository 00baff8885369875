namespace Clankdown.Desktop.Picture;

/// <summary>Graphics quality settings.</summary>
public enum Quality { Low, Medium, High }
