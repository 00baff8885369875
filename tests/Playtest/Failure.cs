namespace Clankdown.Playtest;

/// <summary>A command of a script has failed, or is invalid.</summary>
sealed class Failure(string message) : Exception(message);
