using System.Xml.Linq;

namespace Clankdown.Engine;

/// <summary>The source of a screen or a part of screens: content/screens/NAME.xml or content/screens/parts/NAME.xml.</summary>
sealed class LayoutFile(XElement root)
{
    static readonly Dictionary<string, string> Nothing = [];

    LayoutElement? _whole;

    public XElement Root => root;

    /// <summary>All parameters of this part.</summary>
    public IReadOnlySet<string> Parameters =>
        field ??= root.DescendantsAndSelf().Attributes().SelectMany(Names).ToHashSet();

    /// <summary>The screen, or a part without parameters.</summary>
    /// <param name="file">Its path in the content folder.</param>
    public LayoutElement Whole(string file) => _whole ??= new(root, file, Nothing);

    /// <summary>Parameters stand in "{name}", "{name|default}" and need="name name".</summary>
    static IEnumerable<string> Names(XAttribute attribute) =>
        attribute.Name == "need" ? attribute.Value.Split(' ') : attribute.Value.Split('{').Skip(1).Select(part => part.Split('|', '}')[0]);
}
