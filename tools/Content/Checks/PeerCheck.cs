namespace Clankdown.Tools;

/// <summary>
/// Finds lines that a file has lost, by its neighbours: what stands exactly once in all others, such as the tempo of a song or a robot's left
/// foot, belongs into this one, too. The readers have a usual value for most of them, so nothing else would tell.
/// </summary>
static class PeerCheck
{
    static readonly string[] Folders = ["arenas", "clips/robots", "robots", "services/pictures", "songs"];

    sealed record Peer(string Place, Dictionary<string, int> Names);

    public static IEnumerable<Check> Each => [.. Folders.Select(folder => new Check(_ => Find(Files(folder)))), new(tables => Find(Robots(tables))), new(tables => Find(Minds(tables)))];

    static IEnumerable<string> Find(Peer[] peers)
    {
        foreach (string name in peers.SelectMany(peer => peer.Names.Keys).Distinct())
            if (peers.Where(peer => !peer.Names.ContainsKey(name)).ToArray() is [var lost] && peers.All(peer => peer.Names.GetValueOrDefault(name) <= 1))
                yield return $"{lost.Place}: there is no \"{name}\", which all others have";
    }

    static Peer[] Files(string folder) =>
    [
        .. from name in ContentFolder.Shipped.List(folder)
           let file = name + ".txt"
           where name.LastIndexOf('/') == folder.Length && ContentFolder.Shipped.Text(file) != null
           select new Peer($"content/{file}:1", TextLine.Read(ContentFolder.Shipped, file).SelectMany(Names).CountBy(word => word).ToDictionary()),
    ];

    /// <summary>What is seen and heard of each robot's specials.</summary>
    static Peer[] Robots(DesignTables tables) => Rows(tables, "clip_events", "who", [.. tables["roster"].Select(robot => robot["id"])], "state", "frame", "event");

    /// <summary>What the mind of each works does in its own way.</summary>
    static Peer[] Minds(DesignTables tables) => Rows(tables, "mind_choices", "mind", [.. tables["tiers"].Select(tier => MindFiles.Of(tier["tier"]))], "when", "temper");

    static Peer[] Rows(DesignTables tables, string table, string owner, HashSet<string> owners, params string[] name) =>
    [
        .. from row in tables[table]
           group row by row[owner] into rows
           where owners.Contains(rows.Key)
           let names = rows.CountBy(row => string.Join(',', name.Select(field => row[field])).TrimEnd(','))
           select new Peer($"content/tables/{table}.csv:{rows.First().Line}", names.ToDictionary()),
    ];

    /// <summary>The first word of a line, and all words before its numbers: "bone", "bone L Foot".</summary>
    static IEnumerable<string> Names(TextLine line)
    {
        string name = string.Join(' ', line.Words.TakeWhile(word => !char.IsDigit(word.TrimStart('-', '.').FirstOrDefault())));
        return new[] { line.Words[0], name }.Distinct();
    }
}
