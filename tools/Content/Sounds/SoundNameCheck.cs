using System.Text.RegularExpressions;
using Clankdown.Engine.Synthesis;

namespace Clankdown.Tools;

/// <summary>Checks that all sounds and playlists exist that the code or data can play.</summary>
static partial class SoundNameCheck
{
    const string Specials = "Specials_Sounds", Motion = "Attack_Motion", Ground = "Ground_Impact", GroundPart = "ground_attack";
    const string OwnSound = "PlayRobotSpecificSound", FamilySound = "PlaySoundByName";

    static readonly string[] RobotParts = ["sp1", "sp2", "sp3", "win"];
    static readonly string[] Builds = ["_light", "", "_heavy"];

    /// <summary>The names that the code composes, for each robot and arena.</summary>
    static readonly (string Group, string[] Names)[] Menu =
    [
        ("Crowd", ["crowd_gasp", "last_heartbeat", "crowd_roar"]),
        ("MenuSFX", ["page_open", "page_back", "notice", "last_seconds"]),
        ("Reel", ["reel_0", "reel_1", "reel_2"]),
        ("Arena", ["arena_GameMenu", .. ContentFolder.Shipped.List("arenas").Select(path => path.Split('/'))
            .Where(path => path.Length == 2).Select(path => "arena_" + path[1])]),
    ];

    /// <summary>Each needs a song.</summary>
    static readonly string[] Playlists = ["TITLE", "MENU_MUSIC", "INTRO", "ACTION", "WIN", "LOSE"];

    static IReadOnlyDictionary<string, Recipe> Recipes => Cookbook.Shipped.Sounds;

    public static IEnumerable<string> Find(DesignTables tables)
    {
        (string Group, string Name, string Who)[] asked =
        [
            .. tables["roster"].SelectMany(robot => Asked(robot, tables)),
            .. Menu.SelectMany(group => group.Names.Select(name => (group.Group, name, "the game"))),
        ];
        return [.. FindUnknown(), .. FindIncomplete(tables), .. FindMissing(asked), .. FindUnplayed()];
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

    static IEnumerable<string> FindIncomplete(DesignTables tables)
    {
        foreach (Recipe sound in Recipes.Values)
            if (!sound.Lines.Exists(line => line[0] == "loud"))
                yield return $"{sound.Where}: no line says how loud {sound.Name} is";
        foreach (string group in Recipes.Values.SelectMany(sound => sound.Groups).Distinct().Except(tables["sounds/groups"].Select(row => row["group"])))
            yield return $"content/sounds/groups.csv:1: there is no row for the group {group}";
    }

    /// <summary>Finds sounds that are missing, or in the wrong group.</summary>
    static IEnumerable<string> FindMissing(IEnumerable<(string Group, string Name, string Who)> asked)
    {
        foreach (string name in Enum.GetNames<eSoundName>().Where(name => name.StartsWith("X5_")))
            if (!Recipes.ContainsKey(name) && SongBook.Shipped.Find(name) == null)
                yield return $"{PlaceOf(name, "")}: {name} does not exist; eSoundName names it";
        foreach (var (group, name, who) in asked.Distinct())
        {
            bool isAskedInContent = who.StartsWith("content/", StringComparison.Ordinal);
            Recipe? sound = Recipes.GetValueOrDefault(name);
            if (sound == null && isAskedInContent)
                yield return $"{who}: {name} does not exist in content/sounds";
            else if (sound == null)
                yield return $"{PlaceOf(name, group)}: {name} does not exist; {who} asks for it";
            else if (!sound.Groups.Contains(group))
                yield return $"{sound.Where}: {name} is missing in the group {group}, where {who} looks for it";
        }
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

    /// <summary>The place to report for a missing sound: the line with a similar name, or the beginning of its group.</summary>
    static string PlaceOf(string name, string group)
    {
        string? meant = Spelling.Nearest(name, Recipes.Keys);
        Recipe? near = meant != null ? Recipes[meant] : Recipes.Values.FirstOrDefault(sound => sound.Groups.Contains(group));
        return near?.Where ?? "content/sounds";
    }

    static IEnumerable<(string Group, string Name, string Who)> Asked(Row robot, DesignTables tables)
    {
        string own = $"X5_sfx_{robot["id"]}_", family = $"X5_sfx_{robot["family"].ToLowerInvariant()}_";
        foreach (string part in RobotParts)
            yield return (Specials, own + part, "the fight");
        string body = family.Replace("sci_fi", "scifi");
        foreach (string build in Builds)
            foreach (string part in (string[])["ground_fall", "landing", "scrape"])
                yield return (Ground, body + part + build, "the fight");
        foreach (string end in (string[])["", "_heavy"])
        {
            yield return ("Attack_Touch", $"{robot["style"]}_touch{end}", "the fight");
            yield return ("Block", $"{body}successful_block{end}", "the fight");
            yield return ("Block", $"{body}successful_block_shield{end}", "the fight");
        }
        yield return ("Reaction_Sounds", body + "damage", "the fight");
        foreach (Row row in tables["clip_events"].Where(row => ClipEventTable.IsFor(robot["id"], robot["style"], row)))
            if (row["event"] == OwnSound)
                yield return (Specials, own + row["parameter"], $"content/tables/clip_events.csv:{row.Line}");
            else if (row["event"] == FamilySound)
                yield return (row["parameter"] == GroundPart ? Ground : Motion, family + row["parameter"], $"content/tables/clip_events.csv:{row.Line}");
    }

    [GeneratedRegex(@"Sounds\.Play\([^\n]*?, ""(\w+)""")]
    private static partial Regex Played();
}
