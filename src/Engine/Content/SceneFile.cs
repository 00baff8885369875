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
///   &lt;include scene="parts/arena"/&gt;                     what several scenes have in common
///   &lt;prepare path="arenas/dojo"/&gt;                      read ahead, made by code later
/// &lt;/scene&gt;
/// </code>
/// </summary>
sealed class SceneFile
{
    public const string Folder = "scenes/";

    const string Node = "node", Use = "use", Include = "include", Ahead = "prepare";

    static readonly string[] Values = ["path", "name", "at", "turn", "scale", "layer", "off", "survives"];

    readonly string _name;
    readonly XElement _root;
    bool _isOpen;

    public SceneFile(string name, XDocument file) => (_name, _root) = (name, file.Root!);

    /// <summary>All paths that it names, also in what it includes.</summary>
    public IEnumerable<string> Uses
    {
        get
        {
            List<string> paths = [.. _root.Descendants().Where(e => e.Name == Use || e.Name == Ahead).Select(e => (string?)e.Attribute("path") ?? "")];
            foreach (XElement element in _root.Descendants(Include))
                Open(element, included => paths.AddRange(included.Uses));
            return paths;
        }
    }

    public void Build(Node top)
    {
        Node parent = top;
        foreach (XElement element in _root.Elements())
        {
            if (parent == top && ComponentTable.Has(element.Name.LocalName))
            {
                Tell(element, $"<{element.Name}/> stands in no node: with all that follows, it gets one of its own");
                parent = new("", top) { Source = SourceOf(element) };
            }
            Build(element, parent);
        }
    }

    /// <summary>Adds what the scene cannot go on without, if the file has lost it: a component, with all that stands beside it in its part of a scene.</summary>
    public void Complete<T>(Node top, string part) where T : Component, new()
    {
        if (top.All<T>(off: true).Any())
            return;

        string name = typeof(T).Name;
        SceneFile shared = Content.Load<SceneFile>(Folder + part) ?? this;
        if (shared._root.Descendants(name).Any())
        {
            Tell(_root, $"<{Include} scene=\"{part}\"/> is missing; it is included all the same");
            shared.Build(top);
        }
        else
        {
            shared.Tell(shared._root, $"<{name}/> is missing; it is added all the same");
            new Node(name, top).Add<T>();
        }
    }

    /// <summary>Whether a component stands in the scene that was built; says so if the file has lost it.</summary>
    public bool Has<T>(Node top) where T : Component
    {
        bool isThere = !_root.HasElements || top.All<T>(off: true).Any();       // an empty scene is one on purpose
        if (!isThere)
            Tell(_root, $"<{typeof(T).Name}/> is missing");
        return isThere;
    }

    void Build(XElement element, Node parent)
    {
        switch (KindOf(element))
        {
            case Node:
                Fill(new Node((string?)element.Attribute("name") ?? "", parent) { Source = SourceOf(element) }, element);
                break;
            case Use:
                if (Content.Make(Meant(element, "path", Content.Screens, ""), parent) is { } made)
                    Fill(made, element);
                break;
            case Include:
                Open(element, included => included.Build(parent));
                break;
            case Ahead:
                break;
            case var type:
                foreach (XElement lost in element.Elements())
                    Build(lost, parent);        // a component has nothing below it: this was to be something else
                Try(element, () =>
                {
                    Component component = ComponentTable.Add(parent, type);
                    foreach (XAttribute value in element.Attributes())
                        Try(element, () => ComponentTable.Set(component, value.Name.LocalName, value.Value));
                });
                break;
        }
    }

    /// <summary>A mistake costs the value that it stands in.</summary>
    void Try(XElement element, Action read)
    {
        try
        {
            read();
        }
        catch (FormatException e)
        {
            Tell(element, e.Message);
        }
    }

    void Tell(XElement element, string mistake) => Log.Error($"content/{SourceOf(element)}: {mistake}");

    string SourceOf(XElement element) => $"{_name}:{((IXmlLineInfo)element).LineNumber}";

    string KindOf(XElement element)
    {
        string kind = element.Name.LocalName;
        return kind is Node or Use or Include or Ahead || ComponentTable.Has(kind) ? kind
            : Replace(element, kind, Spelling.Nearest(kind, ComponentTable.Names.Concat([Node, Use, Include, Ahead])));
    }

    /// <summary>The file that an element names, or one that nearly reads so: without its ring or its landing page the game could not go on.</summary>
    string Meant(XElement element, string attribute, string folder, string start)
    {
        if (element.Attribute(attribute) == null)
            Tell(element, $"{element.Name} needs {attribute}=\"…\"");
        string said = (string?)(element.Attribute(attribute) ?? element.FirstAttribute) ?? "";
        return Content.File(start + said) != null ? said : Replace(element, said, Spelling.Nearest(start + said, Content.List(folder))?[start.Length..]);
    }

    string Replace(XElement element, string said, string? meant)
    {
        if (meant != null)
            Tell(element, $"there is no \"{said}\"; \"{meant}\" takes its place");
        return meant ?? said;
    }

    /// <summary>Visits an included scene. One that includes itself would never end.</summary>
    void Open(XElement element, Action<SceneFile> visit)
    {
        if (Content.Load<SceneFile>(Folder + Meant(element, "scene", Folder, Folder)) is not { } included)
        {
            Tell(element, "it includes no scene that there is");
            return;
        }

        if (included._isOpen)
        {
            Tell(element, $"content/{included._name} includes itself");
            return;
        }
        included._isOpen = true;
        try
        {
            visit(included);
        }
        finally
        {
            included._isOpen = false;
        }
    }

    void Fill(Node node, XElement element)
    {
        foreach (XAttribute place in element.Attributes())
        {
            string what = place.Name.LocalName;
            Try(element, () => Place(node, Values.Contains(what) ? what : Replace(element, what, Spelling.Nearest(what, Values)), place.Value));
        }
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
            case "scale":
                node.Scale = value.Contains(' ') ? ComponentTable.Parse<Vector3>(what, value) : new(ComponentTable.Parse<float>(what, value));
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
                throw new FormatException($"{what}: a node has no such value (name, at, turn, scale, layer, off, survives)");
        }
    }
}
