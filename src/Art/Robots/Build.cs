namespace Clankdown.Art;

/// <summary>A robot's build: it decides how the robot falls, gets up and takes blows.</summary>
public enum Build { Light, Middle, Heavy }
