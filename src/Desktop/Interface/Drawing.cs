using Clankdown.Engine;

namespace Clankdown.Desktop.Interface;

/// <summary>A vector drawing from content/drawings: its size, the values of "$name", its steps.</summary>
sealed record Drawing(float Width, float Height, Dictionary<string, string> Names, List<TextLine> Steps);
