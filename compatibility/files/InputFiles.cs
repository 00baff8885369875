using System.Xml.Linq;

namespace Clankdown.Compatibility;

/// <summary>The blows that taps and swipes lead to, and quick-time events, in the formats of earlier versions.</summary>
static class InputFiles
{
    const string Least = "0.01";       // seconds

    public static IEnumerable<MadeFile> Make()
    {
        XElement tree = new("root", new XElement("None", Values("None", "None", Least), Children(Table.Rows("input_tree"), "")));
        yield return new("SwipeInput/InputData/default.xml", tree + "\n");
        yield return new("QTEvents/QTEventDefinations.csv",
            ["key,code,life,step,depletion,rate,delay,success,curve",
                .. Table.Rows("qte").Select(r => $"{r["key"]},{r["code"]},{Life(r)},{r["step"]},NO,0,0,{r["success"]},{Curve(r)}")]);
    }

    /// <summary>In seconds. In the game, each clip says how long its event waits.</summary>
    static string Life(Row quickTime) => quickTime["success"] == "None" ? "1.6" : "0.9";

    static string Curve(Row quickTime) => quickTime["code"] == "Tap" ? "Tap" : "Swipe";

    static XElement[] Values(string swipe, string action, string latest) =>
    [
        new("Swipe", swipe), new("Action", action), new("QTE", "None"),
        new("TimeLower", Least), new("TimeUpper", latest), new("TimePush", Least), new("BlockInput", 0), new("HighPriority", "NO"),
    ];

    static XElement Node(IReadOnlyList<Row> rows, Row row) =>
        new(row["action"], Values(row["swipe"], row["action"], row["time_upper"]), Children(rows, row["path"] + "/"));

    static XElement? Children(IReadOnlyList<Row> rows, string path)
    {
        XElement[] children = [.. rows.Where(r => Parent(r) == path).Select(r => Node(rows, r))];
        return children is [] ? null : new("Children", children);
    }

    static string Parent(Row row) => row["path"][..(row["path"].LastIndexOf('/') + 1)];
}
