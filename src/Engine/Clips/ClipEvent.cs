namespace Clankdown.Engine;

/// <summary>Calls the handler of this name when a clip passes the time; the text is the handler's argument.</summary>
public sealed record ClipEvent(string Name, float Time, string Text = "");
