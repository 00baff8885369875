using Clankdown.Engine;

namespace Clankdown.Desktop.Interface;

/// <summary>The look of a widget as content/drawings/skins.txt writes it, in units of the screen.</summary>
/// <param name="Bleed">What glow and shadow take outside of its place.</param>
/// <param name="EdgeX">What is kept as it is at the left and right when it is stretched; 0: it is not.</param>
/// <param name="Most">The greatest side in pixels that it is drawn in; soft light is stretched from there.</param>
/// <param name="Names">What "$name" stands for in its steps.</param>
sealed record Skin(float Bleed, float EdgeX, float EdgeY, int Most, Dictionary<string, string> Names, List<TextLine> Steps);
