/*
 * Reads a tree of fight inputs from XML: a node takes its swipe, action and times from the
 * elements inside it, and its followers from its Children element. Load tries the robot's own file
 * first; a FormatException from anywhere in the reading is logged, and the shipped default is read
 * instead. Read makes the first node, hangs the children below it level by level, and sets the
 * parents last.
 */
using System.Xml;

namespace Clankdown.Compatibility;

/// <summary>
/// An input tree in a file of its own: which codes lead to which moves. The game does not read it, and ships this file for others.
/// </summary>
public sealed class InputTreeLoader(string path, XMLReaderBase.eParserType type, bool checkPackaged = true) : XMLReaderBase(path, type, checkPackaged)
{
    const string Folder = "SwipeInput/InputData/";
    const string Shipped = "default";

    /// <summary>The robot's own tree, else the one for all. One with a mistake is reported and not used.</summary>
    public static CustomTreeStructure Load(string robot)
    {
        // With no document loaded, Element gives null and Text throws for the missing node, so
        // that case ends in the default tree too.
        try
        {
            return new InputTreeLoader(Folder + robot, eParserType.LOCAL_DATA).Read();
        }
        catch (FormatException mistake)
        {
            Log.Error($"{Folder}{robot}: {mistake.Message}");
            return new InputTreeLoader(Folder + Shipped, eParserType.RESOURCE).Read();
        }
    }

    /// <summary>
    /// Takes the first element inside the parent, whatever its name: if that is None, "root" leads
    /// to the path root/None.
    /// </summary>
    public CustomTreeStructure LoadBaseDataToTree(string parent) => GetTreeNodeForPath($"{parent}/{FirstChild(Element(parent))?.Name}");

    public CustomTreeStructure GetTreeNodeForPath(string node) => ReadNode(Element(node));

    public List<CustomTreeStructure>? GetChildrenInputs(string children) => ReadChildren(Element(children));

    CustomTreeStructure Read()
    {
        CustomTreeStructure root = LoadBaseDataToTree("root");
        // This path is fixed, so the first element has to be None for these to be its own
        // children.
        root.m_childrenList = GetChildrenInputs("root/None/Children");
        root.SetAllParents(root);
        return root;
    }

    internal XmlElement? Element(string node) => m_Xml?.SelectSingleNode(node) as XmlElement;

    internal static XmlElement? FirstChild(XmlElement? node) => node?.ChildNodes.OfType<XmlElement>().FirstOrDefault();

    static List<CustomTreeStructure>? ReadChildren(XmlElement? children)
    {
        // A leaf gets null, not an empty list. A node without a Children element arrives here as
        // null, which ends the recursion.
        if (FirstChild(children) == null)
            return null;

        List<CustomTreeStructure> nodes = [];
        foreach (XmlElement named in children!.ChildNodes.OfType<XmlElement>())
        {
            XmlElement child = children[named.Name]!;       // if two have the same name, the first one is read for both
            CustomTreeStructure node = ReadNode(child);
            node.m_childrenList = ReadChildren(child["Children"]);
            nodes.Add(node);
        }
        return nodes;
    }

    /// <summary>
    /// Every value read here has to be present, or Text throws and the whole tree is given up.
    /// HighPriority counts only as exactly "YES".
    /// </summary>
    static CustomTreeStructure ReadNode(XmlElement? node)
    {
        SwipeDirection code = Strings.ParseEnum(SwipeDirection.None, Text(node, "Swipe"));
        return new CustomTreeStructure
        {
            name = code.ToString(),
            SwipeDirection = code,
            ActionType = Strings.ParseEnum(eCharacterState.None, Text(node, "Action")),
            QTevent = Text(node, "QTE"),
            m_lowerTimeRange = Seconds(node, "TimeLower", CustomTreeStructure.Least),
            m_upperTimeRange = Seconds(node, "TimeUpper", CustomTreeStructure.Least),
            m_pushTime = Seconds(node, "TimePush", CustomTreeStructure.Least),
            BloclInputTime = Seconds(node, "BlockInput", 0),
            IsHighPriority = Text(node, "HighPriority") == "YES",
        };
    }

    static string Text(XmlElement? node, string value) => node?[value]?.InnerText ?? throw new FormatException($"{node?.Name} has no {value}");

    /// <summary>
    /// Text throws first if the node is null. "0.25" is read alike in all system languages, "0,25"
    /// is refused, and a BlockInput of -1 becomes 0.
    /// </summary>
    static float Seconds(XmlElement? node, string value, float least) =>
        float.TryParse(Text(node, value), NumberStyles.Float, CultureInfo.InvariantCulture, out float seconds) ? Math.Max(least, seconds)
        : throw new FormatException($"{node!.Name}: {value} is not a number (write 0.25)");
}
