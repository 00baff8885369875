using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>All movements of one robot: its own, then its style's, then everybody's. Read once and never changed.</summary>
public sealed class Moves
{
    /// <summary>The style of robots that have none of their own.</summary>
    const string UsualStyle = "brawler";

    /// <summary>The reactions in which the head snaps to its left, and to its right.</summary>
    static readonly string[] HeadSnaps = ["lp1reaction", "lp2reaction"];

    readonly IReadOnlyDictionary<string, Movement> _all;

    readonly string _file;

    Moves(string file, IReadOnlyDictionary<string, Movement> all) => (_file, _all) = (file, all);

    public static Moves Of(ContentFolder folder, string robot) =>
        folder.Once(robot, () => new Moves($"robots/{robot}", MovementReader.Load(folder, Roster.Of(folder)[robot])));

    /// <summary>What all robots of a style share, and of a build if one is given. The rules know no builds.</summary>
    public static Moves OfStyle(ContentFolder folder, string style = UsualStyle, Build? build = null) =>
        folder.Once($"style {style} {build}", () => new Moves(style, MovementReader.Load(folder, style, build)));

    public IEnumerable<string> Names => _all.Keys;

    public Movement this[string name] =>
        _all.TryGetValue(name, out Movement? found) ? found : throw new ContentError($"content/clips/{_file}.txt:1", $"there is no clip '{name}'");

    public bool Has(string name) => _all.ContainsKey(name);

    /// <summary>The reaction in which the head snaps in the direction of the blow. The rules choose one without knowing from which side a blow comes.</summary>
    public Movement Follow(Strike? blow, Movement reaction) =>
        blow != null && HeadSnaps.Contains(reaction.Name) ? this[HeadSnaps[blow.Drives]] : reaction;
}
