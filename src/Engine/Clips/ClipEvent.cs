namespace Clankdown.Engine;

/// <summary>An animation event: calls the handler of this name when a clip passes the time. The text is the handler's argument.</summary>
public sealed record ClipEvent(string Name, float Time, string Text = "");
