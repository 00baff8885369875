using System.Xml.Linq;

namespace Clankdown.Engine;

/// <summary>
/// A screen or a part of screens, as its file describes it: content/screens/NAME.xml or content/screens/parts/NAME.xml.
/// <see cref="LayoutBuilder"/> explains how they are written.
/// </summary>
public sealed class Layout
{
    static readonly Dictionary<string, string> Nothing = [];

    readonly XElement _root;

    Layout(string file) => (File, _root) = (file, Content.Xml(ContentFolder.Shipped.Read(file)!).Root!);

    sealed class Options
    {
        public bool ShowsSamples;
    }

    /// <summary>Whether screens show the sample values in their files instead of what the game would put there.</summary>
    public static bool ShowsSamples
    {
        get => App.State<Options>().ShowsSamples;
        set => App.State<Options>().ShowsSamples = value;
    }

    /// <summary>Its path in the content folder.</summary>
    internal string File { get; }

    /// <summary>The screen, or a part without parameters.</summary>
    internal LayoutElement Whole => field ??= new(_root, File, Nothing);

    /// <summary>All parameters of this part.</summary>
    internal IReadOnlySet<string> Parameters => field ??= _root.DescendantsAndSelf().Attributes().SelectMany(Names).ToHashSet();

    /// <summary>Layouts never change, so they are read once for all games.</summary>
    internal static Layout Read(string file) => ContentFolder.Shipped.Once(file, () => new Layout(file));

    internal static Layout Load(string path) => Content.Load<Layout>(path) ?? throw new FormatException($"there is no layout \"{path}\"");

    /// <summary>This part with values for its parameters.</summary>
    /// <param name="user">The element that uses it.</param>
    internal LayoutElement With(Dictionary<string, string> values, LayoutElement user) => new(_root, File, values, user);

    /// <summary>Parameters stand in "{name}", "{name|default}" and need="name name".</summary>
    static IEnumerable<string> Names(XAttribute attribute) =>
        attribute.Name == "need" ? attribute.Value.Split(' ') : attribute.Value.Split('{').Skip(1).Select(part => part.Split('|', '}')[0]);
}
