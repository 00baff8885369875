using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>The table of all robots, as far as it concerns their looks.</summary>
public sealed class Roster
{
    const string File = "tables/roster.csv";

    readonly ContentFolder _folder;
    readonly Dictionary<string, Entry> _entries = [];

    enum Reach
    {
        Short,
        Medium,
        Long,
    }

    Roster(ContentFolder folder)
    {
        _folder = folder;
        foreach (Row row in folder.Table(File).Rows)
            if (row.Text("id", out string id) & row.Text("style", out string style)
                & row.Text("grade", out string grade) & row.Text("family", out string family)
                & row.Enum("reach", out Reach reach) & row.Float("height_m", out float height) & row.Float("capsule_outer", out float width))
                _entries[id] = new(id, style, grade, WordOf(family), height, WeightOf(width, height), ReachOf(reach));
    }

    /// <param name="Style">Its fighting style.</param>
    /// <param name="Family">The material family, which decides its sounds and the colours of its sparks.</param>
    /// <param name="Height">Metres.</param>
    /// <param name="Weight">1 for an average robot.</param>
    /// <param name="Reach">Metres by which its blows go farther than its style's.</param>
    public sealed record Entry(string Id, string Style, string Grade, string Family, float Height, float Weight, float Reach)
    {
        const float Light = 0.95f, Heavy = 1.4f;

        /// <summary>Whether the robot guards with a plate on its arm.</summary>
        public bool HasShield => Style == "shieldhand";

        public Build Build => Weight < Light ? Build.Light : Weight < Heavy ? Build.Middle : Build.Heavy;
    }

    public static Roster Of(ContentFolder folder) => folder.Once(() => new Roster(folder));

    /// <summary>A family as sounds and colours name it: "scifi".</summary>
    public static string WordOf(string family) => family.Replace("_", "").ToLowerInvariant();

    /// <param name="width">The radius of its collider: broad robots are heavy, too.</param>
    static float WeightOf(float width, float height)
    {
        const float Wide = 0.5f, Tall = 2.05f;          // metres: an average robot
        return MathF.Pow(width / Wide, 5) * (height / Tall) * (height / Tall);
    }

    static float ReachOf(Reach reach) => reach switch
    {
        Reach.Medium => 0.22f,
        Reach.Long => 0.36f,
        _ => 0,
    };

    public IEnumerable<Entry> All => _entries.Values;

    /// <summary>A robot without a good row is reported, and is an ordinary one for now.</summary>
    public Entry this[string robot]
    {
        get
        {
            if (_entries.TryGetValue(robot, out Entry? entry))
                return entry;

            _folder.Report(new($"content/{File}", $"there is no robot \"{robot}\""));
            return new(robot, "brawler", "bronze", "grungy", Height: 2, Weight: 1, Reach: 0);
        }
    }
}
