namespace Clankdown.Desktop.Picture;

/// <summary>How much the picture may cost.</summary>
public enum Quality { Low, Medium, High }
