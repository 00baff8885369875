namespace Clankdown.Engine;

/// <summary>Marks a method that clip events of its name call: with no argument, a string or a float.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ClipEventAttribute : Attribute;
