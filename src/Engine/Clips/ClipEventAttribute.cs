namespace Clankdown.Engine;

[AttributeUsage(AttributeTargets.Method)] public sealed class ClipEventAttribute : Attribute;
