namespace Clankdown.Playtest;

/// <summary>A command did not find what it asked for, or could not be understood.</summary>
sealed class Failure(string message) : Exception(message);
