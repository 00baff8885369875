using System.Xml.Linq;

namespace Clankdown.Tools;

/// <summary>What taps and swipes lead to, and the moments that ask for quick ones.</summary>
static class InputFiles
{
    const string Everywhere = "*/";    // under the root and under every attack: a guard must never wait for a combo's window

    const string Least = "0.01";       // seconds

    /// <summary>What has no column is the same everywhere.</summary>
    static readonly (string Element, string Column)[] Values =
    [
        ("Swipe", "swipe"), ("Action", "action"), ("TimeLower", ""), ("TimeUpper", "time_upper"), ("TimePush", "time_push"),
        ("BlockInput", "block_input"), ("HighPriority", "high_priority"),
    ];

    static readonly string[] MomentColumns = ["key", "code", "life", "step", "depletion", "rate", "delay", "success", "curve"];

    public static IEnumerable<MadeFile> Make(DesignTables tables)
    {
        XElement tree = new("root", Root(tables["input_tree"]));
        yield return new("data/SwipeInput/InputData/default.xml", tree + "\n") { Source = MadeFile.Tables("input_tree") };
        yield return new("data/QTEvents/QTEventDefinations.csv",
            [string.Join(',', MomentColumns), .. tables["qte"].Select(r => string.Join(',', MomentColumns.Select(c => r[c])))])
        { Source = MadeFile.Tables("qte") };
    }

    static XElement Root(IReadOnlyList<Row> rows)
    {
        XElement[] values =
        [
            new("Swipe", SwipeDirection.None), new("Action", eCharacterState.None), new("QTE", "None"),
            new("TimeLower", Least), new("TimeUpper", Least), new("TimePush", Least), new("BlockInput", 0), new("HighPriority", "NO"),
        ];
        return new("None", values, Children(rows, "", guards: true));
    }

    static XElement Node(IReadOnlyList<Row> rows, Row row)
    {
        IEnumerable<XElement> values = Values.Select(v => new XElement(v.Element, v.Column == "" ? Least : row[v.Column]));
        bool isAttack = row.Enum("action", out eCharacterState action) && action is >= eCharacterState.LP1 and <= eCharacterState.HP3;
        return new(Name(row), values.Take(2), new XElement("QTE", "None"), values.Skip(2), Children(rows, row["path"] + "/", isAttack));
    }

    static XElement? Children(IReadOnlyList<Row> rows, string path, bool guards)
    {
        XElement[] children = [.. rows.Where(r => Parent(r) == path || guards && Parent(r) == Everywhere).Select(r => Node(rows, r))];
        return children is [] ? null : new("Children", children);
    }

    static string Name(Row row) => row["path"][(row["path"].LastIndexOf('/') + 1)..];

    static string Parent(Row row) => row["path"][..(row["path"].LastIndexOf('/') + 1)];
}
