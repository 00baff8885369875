using System.Numerics;
using System.Xml;
using System.Xml.Linq;

namespace Clankdown.Engine;

/// <summary>
/// A scene file, content/scenes/NAME.xml, written by hand (there is no level editor):
/// <code>
/// &lt;scene&gt;
///   &lt;node name="Game Camera" at="0 1.5 6" turn="0 180 0"&gt;
///     &lt;Camera FieldOfView="50"/&gt;                       a component with its values
///   &lt;/node&gt;
///   &lt;use path="screens/landing_screen" off="true"/&gt;   a screen or another template, with the same places as a node
///   &lt;include scene="parts/arena"/&gt;                     a part that several scenes share
/// &lt;/scene&gt;
/// </code>
/// </summary>
sealed class SceneFile
{
    public const string Folder = "scenes/";

    const string Node = "node", Use = "use", Include = "include";

    readonly string _name;
    readonly XElement _root;

    public SceneFile(string name, XDocument file) => (_name, _root) = (name, file.Root!);

    public void Build(Node top)
    {
        foreach (XElement element in _root.Elements())
            Build(element, top);
    }

    void Build(XElement element, Node parent)
    {
        switch (element.Name.LocalName)
        {
            case Node:
                Fill(new Node((string?)element.Attribute("name") ?? "", parent) { Source = SourceOf(element) }, element);
                break;
            case Use:
                if (Content.Make((string?)element.Attribute("path") ?? "", parent) is { } made)
                    Fill(made, element);
                break;
            case Include:
                Included(element)?.Build(parent);
                break;
            case var type:
                Try(element, () =>
                {
                    Component component = ComponentTable.Add(parent, type);
                    foreach (XAttribute value in element.Attributes())
                        Try(element, () => ComponentTable.Set(component, value.Name.LocalName, value.Value));
                });
                break;
        }
    }

    /// <summary>A value with a mistake is reported and left out.</summary>
    void Try(XElement element, Action read)
    {
        try
        {
            read();
        }
        catch (FormatException e)
        {
            Report(element, e.Message);
        }
    }

    void Report(XElement element, string mistake) => Log.Error($"content/{SourceOf(element)}: {mistake}");

    string SourceOf(XElement element) => $"{_name}:{((IXmlLineInfo)element).LineNumber}";

    SceneFile? Included(XElement element)
    {
        SceneFile? included = Content.Load<SceneFile>(Folder + (string?)element.Attribute("scene"));
        if (included == null)
            Report(element, "the included scene does not exist");
        return included;
    }

    void Fill(Node node, XElement element)
    {
        foreach (XAttribute place in element.Attributes())
            Try(element, () => Place(node, place.Name.LocalName, place.Value));
        foreach (XElement below in element.Elements())
            Build(below, node);
    }

    static void Place(Node node, string what, string value)
    {
        switch (what)
        {
            case "path":
                break;
            case "name":
                node.Name = value;
                break;
            case "at":
                node.Position = ComponentTable.Parse<Vector3>(what, value);
                break;
            case "turn":
                Vector3 turn = Vector3.DegreesToRadians(ComponentTable.Parse<Vector3>(what, value));
                node.Rotation = Quaternion.CreateFromYawPitchRoll(turn.Y, turn.X, turn.Z);
                break;
            case "layer":
                node.Layer = value;
                break;
            case "off":
                node.On = !ComponentTable.Parse<bool>(what, value);
                break;
            case "survives":
                node.Survives = ComponentTable.Parse<bool>(what, value);
                break;
            default:
                throw new FormatException($"{what}: a node has no such value (name, at, turn, layer, off, survives)");
        }
    }
}
