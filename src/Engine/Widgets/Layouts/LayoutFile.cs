using System.Xml.Linq;

namespace Clankdown.Engine;

/// <summary>A screen or a part of screens as it is written: content/screens/NAME.xml or content/screens/parts/NAME.xml.</summary>
sealed class LayoutFile(XElement root)
{
    static readonly Dictionary<string, string> Nothing = [];

    public XElement Root => root;

    /// <summary>The screen, or a part that nobody gives parameters.</summary>
    public LayoutElement Whole { get; } = new(root, Nothing);
}
