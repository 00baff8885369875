using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>What the table of all robots says about their looks.</summary>
public sealed class Roster
{
    const string File = "tables/roster.csv";

    readonly Dictionary<string, Entry> _entries = [];

    enum Reach
    {
        Short,
        Medium,
        Long,
    }

    Roster(DataFile table)
    {
        foreach (Row row in table.Rows)
            if (row.Text("id", out string id) & row.Text("style", out string style) & row.Text("grade", out string grade) & row.Text("sound_family", out string family) & row.Enum("reach", out Reach reach) & row.Float("height_m", out float height))
                _entries[id] = new(id, style, grade, family, height, ReachOf(reach), row["weapon_parts"].Split(' ', StringSplitOptions.RemoveEmptyEntries));
    }

    /// <param name="Style">How it fights.</param>
    /// <param name="Height">Metres.</param>
    /// <param name="Reach">Metres by which its blows go farther than its style's.</param>
    /// <param name="Weapons">Where the weapons are that a clip can show and hide.</param>
    public sealed record Entry(string Id, string Style, string Grade, string Family, float Height, float Reach, IReadOnlyList<string> Weapons);

    public static Roster Of(ContentFolder folder) => folder.Once(File, () => new Roster(folder.Table(File)));

    static float ReachOf(Reach reach) => reach switch
    {
        Reach.Medium => 0.22f,
        Reach.Long => 0.36f,
        _ => 0,
    };

    public IEnumerable<Entry> All => _entries.Values;

    public Entry this[string robot] => _entries.TryGetValue(robot, out Entry? entry) ? entry : throw new FormatException($"content/{File} has no robot '{robot}'");
}
