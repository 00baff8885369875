using Clankdown.Engine;

namespace Clankdown.Desktop.Interface;

/// <summary>A widget's look (nine-slice) as content/drawings/skins.txt describes it, in units of the screen.</summary>
/// <param name="Bleed">The room for glow and shadow around it.</param>
/// <param name="EdgeX">The width of the left and right part that is not stretched; 0: the skin is painted in its full width.</param>
/// <param name="Most">The largest side in pixels that is painted; a larger skin is stretched, which soft light allows.</param>
/// <param name="Names">The values of "$name" in its steps.</param>
sealed record Skin(float Bleed, float EdgeX, float EdgeY, int Most, Dictionary<string, string> Names, List<TextLine> Steps);
