using Clankdown.Engine;

namespace Clankdown.Desktop.Interface;

/// <summary>A widget's look (nine-slice) as content/drawings/skins.txt describes it, in units of the screen.</summary>
/// <param name="Bleed">What glow and shadow need outside of its place.</param>
/// <param name="EdgeX">The part on the left and right that is not stretched; 0: the skin is drawn at its full width.</param>
/// <param name="Most">The maximum side in pixels that is drawn; soft light is stretched from there.</param>
/// <param name="Names">The values of "$name" in its steps.</param>
sealed record Skin(float Bleed, float EdgeX, float EdgeY, int Most, Dictionary<string, string> Names, List<TextLine> Steps);
