using System.Xml.Linq;

namespace Clankdown.Engine;

/// <summary>A screen or a part of screens as it is written: content/screens/NAME.xml or content/screens/parts/NAME.xml.</summary>
sealed class LayoutFile(XElement root)
{
    static readonly Dictionary<string, string> Nothing = [];

    LayoutElement? _whole;

    public XElement Root => root;

    /// <summary>All that a user of this part can fill in.</summary>
    public IReadOnlySet<string> Parameters =>
        field ??= root.DescendantsAndSelf().Attributes().SelectMany(Names).ToHashSet();

    /// <summary>The screen, or a part that nobody gives parameters.</summary>
    /// <param name="file">Where it lies in the content folder.</param>
    public LayoutElement Whole(string file) => _whole ??= new(root, file, Nothing);

    /// <summary>In "{name}", "{name|otherwise}" and need="name name".</summary>
    static IEnumerable<string> Names(XAttribute attribute) =>
        attribute.Name == "need" ? attribute.Value.Split(' ') : attribute.Value.Split('{').Skip(1).Select(part => part.Split('|', '}')[0]);
}
