namespace Clankdown.Compatibility;

/// <summary>The files of earlier versions, most of them made from today's tables. They are for other people's scripts, which find them in content/data: the game reads none of them.</summary>
public static class OlderFiles
{
    public static MadeFile[] Make() =>
    [
        .. BalanceFile.Make(), .. RobotFiles.Make(), .. FrameFiles.Make(), .. SpeedFile.Make(), .. ClipEventFiles.Make(), .. InputFiles.Make(),
        .. MindSettings.Make(), .. SkillFile.Make(), .. TierFiles.Make(), .. RewardFiles.Make(), .. CardFiles.Make(), .. CatalogueFiles.Make(), .. PackFiles.Make(),
        .. ChallengeFiles.Make(), .. QuestFileReader.Make(), .. AchievementFiles.Make(), .. CameraMoveList.Make(), .. ReelFiles.Make(), .. FixedFiles.Make(),
    ];

    /// <summary>Writes them to a folder. If the tables have mistakes, it returns them and writes nothing.</summary>
    public static IReadOnlyCollection<string> Write(string folder)
    {
        using HeadlessHost host = new();
        using App game = new(host);
        MadeFile[] files = Make();
        if (host.Errors.Count > 0)
            return host.Errors;

        foreach (MadeFile file in files)
        {
            string place = Path.Combine(folder, file.Path);
            Directory.CreateDirectory(Path.GetDirectoryName(place)!);
            File.WriteAllText(place, file.Text);
        }
        return [];
    }
}

/// <summary>A file in one of the older formats. Its path starts below content/data.</summary>
public sealed record MadeFile(string Path, string Text)
{
    public MadeFile(string path, IEnumerable<string> lines) : this(path, string.Concat(lines.Select(line => line + "\n"))) { }

    /// <summary>The first line of a file whose format allows comments.</summary>
    public static string Note(params string[] tables) => $"# Made from {string.Join(" and ", tables.Select(table => $"content/tables/{table}.csv"))}";
}

/// <summary>A field's number; 0 if there is none.</summary>
static class RowNumbers
{
    extension(Row row)
    {
        public int Whole(string field) => row.Int(field, out int number) ? number : 0;
        public float Number(string field) => row.Float(field, out float number) ? number : 0;
    }
}
