using System.Text.RegularExpressions;
using Clankdown.Engine.Synthesis;

namespace Clankdown.Tools;

/// <summary>Checks that all sounds and playlists exist that the code or data can play.</summary>
static partial class SoundNameCheck
{
    const string OwnSound = "PlayRobotSpecificSound", FamilySound = "PlaySoundByName";

    static readonly string[] RobotParts = ["sp1", "sp2", "sp3", "win"];
    static readonly string[] Builds = ["_light", "", "_heavy"];

    /// <summary>Names that the code composes.</summary>
    static readonly string[] Composed =
    [
        "page_open", "page_back", "reel_0", "reel_1", "reel_2", "arena_GameMenu",
        .. ContentFolder.Shipped.List("arenas").Select(path => path.Split('/')).Where(path => path.Length == 2).Select(path => "arena_" + path[1]),
    ];

    /// <summary>Each needs a song.</summary>
    static readonly string[] Playlists = ["TITLE", "MENU_MUSIC", "INTRO", "ACTION", "WIN", "LOSE"];

    static IReadOnlyDictionary<string, Recipe> Recipes => Cookbook.Shipped.Sounds;

    public static IEnumerable<string> Find()
    {
        using App app = new(new HeadlessHost());
        (string Name, string Who)[] asked =
        [
            .. Table.Rows("roster").SelectMany(Asked),
            .. Composed.Select(name => (name, "the game")),
        ];
        return [.. FindUnknown(), .. FindIncomplete(), .. FindMissing(asked), .. FindUnplayed()];
    }

    /// <summary>Finds names in scenes and code for which there is no sound.</summary>
    static IEnumerable<string> FindUnknown()
    {
        foreach (string scene in ContentFolder.Shipped.List("scenes"))
            foreach (var (place, name) in Quoted.Find(scene + ".xml", "Sound"))
                if (!Recipes.ContainsKey(name))
                    yield return $"{place}: there is no sound \"{name}\"";
        foreach (var (file, text) in SourceCode.Files)
            foreach (Match call in Played().Matches(text))
                if (!Recipes.ContainsKey(call.Groups[1].Value))
                    yield return $"{file}:{text.AsSpan(0, call.Index).Count('\n') + 1}: there is no sound \"{call.Groups[1].Value}\"";
    }

    static IEnumerable<string> FindIncomplete()
    {
        foreach (Recipe sound in Recipes.Values)
            if (!sound.Lines.Exists(line => line[0] == "loud"))
                yield return $"{sound.Where}: no line says how loud {sound.Name} is";
        foreach (string group in Recipes.Values.Select(sound => sound.Group).Distinct().Except(Content.Load<DataFile>("sounds/groups")!.Rows.Select(row => row["group"])))
            yield return $"content/sounds/groups.csv:1: there is no row for the group {group}";
    }

    static IEnumerable<string> FindMissing(IEnumerable<(string Name, string Who)> asked)
    {
        foreach (string name in Enum.GetNames<eSoundName>().Where(name => name.StartsWith("X5_")))
            if (!Recipes.ContainsKey(name) && SongBook.Shipped.Find(name) == null)
                yield return $"{PlaceOf(name)}: {name} does not exist; eSoundName names it";
        foreach (var (name, who) in asked.Distinct().Where(asked => !Recipes.ContainsKey(asked.Name)))
            if (who.StartsWith("content/", StringComparison.Ordinal))
                yield return $"{who}: {name} does not exist in content/sounds";
            else
                yield return $"{PlaceOf(name)}: {name} does not exist; {who} asks for it";
        foreach (string playlist in Playlists)
            if (SongBook.Shipped.Playlist(playlist).Count == 0)
                yield return $"content/songs: no song belongs to the playlist {playlist}";
    }

    /// <summary>Finds playlists that the game does not use.</summary>
    static IEnumerable<string> FindUnplayed()
    {
        foreach (TextLine line in Check.Lines(SongBook.Folder))
            if (line.Words[0] == "playlist")
                foreach (string playlist in line.Words.Skip(1).Except(Playlists).Where(name => !SourceCode.Has(name)))
                    yield return $"{line.Where}: nobody plays the playlist {playlist}";
    }

    /// <summary>The place to report for a missing sound: the line with a similar name.</summary>
    static string PlaceOf(string name) => Spelling.Nearest(name, Recipes.Keys) is { } meant ? Recipes[meant].Where : "content/sounds";

    static IEnumerable<(string Name, string Who)> Asked(Row robot)
    {
        string own = $"X5_sfx_{robot["id"]}_", family = $"X5_sfx_{robot["family"].ToLowerInvariant()}_";
        foreach (string part in RobotParts)
            yield return (own + part, "the fight");
        string body = family.Replace("sci_fi", "scifi");
        foreach (string build in Builds)
            foreach (string part in (string[])["ground_fall", "landing", "scrape"])
                yield return (body + part + build, "the fight");
        foreach (string end in (string[])["", "_heavy"])
        {
            yield return ($"{robot["style"]}_touch{end}", "the fight");
            yield return ($"{body}successful_block{end}", "the fight");
            yield return ($"{body}successful_block_shield{end}", "the fight");
        }
        yield return (body + "damage", "the fight");
        foreach (Row row in Table.Rows("clip_events").Where(row => ClipEventTable.IsFor(robot["id"], robot["style"], row)))
            if (row["event"] == OwnSound)
                yield return (own + row["parameter"], $"content/tables/clip_events.csv:{row.Line}");
            else if (row["event"] == FamilySound)
                yield return (family + row["parameter"], $"content/tables/clip_events.csv:{row.Line}");
    }

    [GeneratedRegex(@"Sounds\.Play\(""(\w+)""")]
    private static partial Regex Played();
}
