using Clankdown.Engine;

namespace Clankdown.Desktop.Interface;

/// <summary>A vector drawing as content/drawings writes it: its own measure, what "$name" stands for, its steps.</summary>
sealed record Drawing(float Width, float Height, Dictionary<string, string> Names, List<TextLine> Steps);
