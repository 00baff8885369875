namespace Clankdown.Art;

/// <summary>How a robot is built: it falls, gets up and takes blows accordingly.</summary>
public enum Build { Light, Middle, Heavy }
