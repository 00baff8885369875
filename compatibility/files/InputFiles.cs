/*
 * Writes the tree of combos as nested XML and the quick-time events as comma-separated lines. Node
 * calls itself for each child, so the elements nest as deep as the tree, which must not contain a
 * cycle.
 */
using System.Xml.Linq;

namespace Clankdown.Compatibility;

/// <summary>The blows that taps and swipes lead to, and quick-time events, in the formats of earlier versions.</summary>
static class InputFiles
{
    public static IEnumerable<MadeFile> Make()
    {
        yield return new("SwipeInput/InputData/default.xml", new XElement("root", Node(CustomTreeStructure.Combos())) + "\n");
        // The first line names the columns, so the fields behind it must keep that order;
        // depletion, rate and delay are the same for each event.
        yield return new("QTEvents/QTEventDefinations.csv",
            ["key,code,life,step,depletion,rate,delay,success,curve",
                .. Table.Rows("qte").Select(r => $"{r["key"]},{r["code"]},{r["seconds"]},{r["step"]},NO,0,0,{r["success"]},{Curve(r)}")]);
    }

    static string Curve(Row quickTime) => quickTime["code"] == "Tap" ? "Tap" : "Swipe";

    /// <summary>
    /// XElement ignores null content, so a node without children gets no Children element rather
    /// than an empty one.
    /// </summary>
    static XElement Node(CustomTreeStructure it) =>
        new(it.ActionType.ToString(),
            new XElement("Swipe", it.SwipeDirection), new XElement("Action", it.ActionType), new XElement("QTE", it.QTevent),
            new XElement("TimeLower", it.m_lowerTimeRange), new XElement("TimeUpper", it.m_upperTimeRange), new XElement("TimePush", it.m_pushTime),
            new XElement("BlockInput", it.BloclInputTime), new XElement("HighPriority", it.IsHighPriority ? "YES" : "NO"),
            it.HasChildren ? new XElement("Children", it.m_childrenList!.Select(Node)) : null);
}
