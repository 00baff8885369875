namespace Clankdown.Engine;

public sealed record ClipEvent(string Name, float Time, string Text = "");
