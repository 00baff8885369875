namespace Clankdown.Rules;

/// <summary>Older scripts look for many values here. Each belongs to a class of its own today.</summary>
public static partial class Globals;
